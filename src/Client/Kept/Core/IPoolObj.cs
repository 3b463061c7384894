/// <summary>An object that a keyed pool keeps.</summary>
public interface IPoolObj<out TKey>
{
    /// <summary>Selects the pool's list that the object belongs to.</summary>
    TKey key { get; }

    /// <summary>Clears the object for its next use.</summary>
    void reset();
}
