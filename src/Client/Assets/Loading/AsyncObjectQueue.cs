/// <summary>Those who wait for loads, in the order in which they came.</summary>
public class AsyncObjectQueue
{
    readonly LinkedList<IAsyncObject> m_asyncObjList = [];

    public void AddAyncObject(IAsyncObject obj) => m_asyncObjList.AddLast(obj);

    public void RemoveAyncObject(IAsyncObject obj) => m_asyncObjList.Remove(obj);

    public void UpdateWaitResources()
    {
        for (var node = m_asyncObjList.First; node is not null; )
        {
            var waiting = node.Value;
            if (!waiting.UpdateforWait())
            {
                node = node.Next;
                continue;
            }
            // What it did on the way may have changed the list around it.
            waiting.m_queue = null;
            if (node.List is not null)
                m_asyncObjList.Remove(node);
            node = m_asyncObjList.First;
        }
    }
}
