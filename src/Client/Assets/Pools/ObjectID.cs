/// <summary>Tells which pool an object belongs to.</summary>
public class ObjectID : Component
{
    public int ID = -1;
    public string PoolName = "";

    /// <summary>Counts how often the object was handed out, so that a late return can tell that it means an earlier time.</summary>
    internal int HandedOut;

    public void SetID(int id) => ID = id;

    public int GetID() => ID;

    protected override void OnDestroy()
    {
        // A pool of the same name may have taken the old one's place.
        if (PoolManager.Existing?.FindPool(PoolName) is { } pool && pool.ID == ID)
            pool.UnSpawnByDestroy(SceneObject);
    }
}
