// The service grew over the years, and each of its families wraps its answers in its own way.

/** The present family under "/bff/zt/rest/". */
export const answer = (data: unknown) => ({ code: '0', msg: 'success', data })
export const refusal = (code: string, msg: string) => ({ code, msg })

/** The first generation; its refusals are known by their code alone. */
export const result = (Result: unknown) => ({ Error: '0', Result })
export const fault = (Error: string) => ({ Error, Result: false })

/** The families in between. */
export const returned = (retData: unknown) => ({ retCode: '0000', retMsg: '', retData })
export const record = (Data: unknown) => ({ Code: 0, Message: '', Data })
export const described = (Data: unknown) => ({ Code: '0', Msg: '', Data })
export const taken = { code: 200, message: 'OK' }
