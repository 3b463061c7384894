/// <summary>
/// Plays effects by their asset's name and answers a number for each. Whoever uses it calls <see cref="OnLateUpdate"/> once a frame.
/// </summary>
public class GfxManager
{
    const int MostSpares = 50;

    static GfxManager? instance;

    readonly StackObjPool s_pool = new(MostSpares);
    readonly Dictionary<int, GfxPlayer> m_dicQuery = [];
    int nextGFXID = 1;

    public static GfxManager Instance => instance ??= new();

    public int PlayGfx(string FileName, AssetType assetType, Transform bindTo, int sibling, float duration) =>
        PlayGfx(FileName, assetType, bindTo, sibling, Vector3.Zero, Vector3.Zero, duration, 1);

    /// <summary>On its own, at a place in the world.</summary>
    public int PlayGfx(string FileName, AssetType assetType, Vector3 pos, Vector3 euler, float duration, float scale) =>
        PlayGfx(FileName, assetType, null, 0, pos, euler, duration, scale);

    /// <param name="sibling">Its place among the parent's children.</param>
    /// <param name="duration">Seconds; 0 plays until <see cref="StopGfx"/>.</param>
    public int PlayGfx(
        string FileName,
        AssetType assetType,
        Transform? bindTo,
        int sibling,
        Vector3 offset,
        Vector3 euler,
        float duration,
        float scale
    )
    {
        var player = (GfxPlayer?)s_pool.alloc() ?? new();
        var id = nextGFXID++;
        m_dicQuery[id] = player;
        player.Init(id, FileName, assetType, bindTo, sibling, offset, euler, duration, scale);
        return id;
    }

    public void StopGfx(int id) => m_dicQuery.GetValueOrDefault(id)?.Stop();

    /// <summary>False for one that fades already.</summary>
    public bool isActive(int id) => m_dicQuery.GetValueOrDefault(id) is { isFadeoutting: false };

    public void OnLateUpdate(float deltaTime)
    {
        foreach (var player in m_dicQuery.Values.ToArray())
            if (!player.Age(deltaTime))
                Remove(player);
    }

    public void ClearAll()
    {
        foreach (var player in m_dicQuery.Values.ToArray())
            Remove(player);
    }

    void Remove(GfxPlayer player)
    {
        m_dicQuery.Remove(player.m_id);
        s_pool.recycle(player);
    }
}
