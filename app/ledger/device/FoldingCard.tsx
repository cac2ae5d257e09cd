import { useState, type ReactNode } from 'react'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'

type Props = { readonly title: string; readonly children: ReactNode }

/** Open until the user folds it. */
export function FoldingCard({ title, children }: Props) {
  const [isOpen, setOpen] = useState(true)
  return (
    <ExpandHeader
      title={title}
      isExpand={isOpen}
      expandCallBack={() => setOpen(!isOpen)}
      content={children}
    />
  )
}
