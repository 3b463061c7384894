/// <summary>A pool that can be emptied from outside.</summary>
public interface IPoolGCInterface
{
    void gc();
}
