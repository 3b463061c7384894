/// <summary>Loads each clip once and plays it as soon as it is there.</summary>
public class AudioClipLoader(SoundManager _mgr) : IAsyncObject
{
    /// <summary>
    /// Keyed by lower-case path. An entry exists from the first request on, even while its clip
    /// still loads, and that keeps a second load from starting.
    /// </summary>
    readonly Dictionary<string, List<PlayParam>> _soundPathToParam = [];
    /// <summary>
    /// The path of each running load, since the callbacks get only the result. Take empties it
    /// again.
    /// </summary>
    readonly Dictionary<AsyncLoadResult, string> loading = [];
    readonly ListPool<PlayParam> _listPool = new();

    /// <summary>
    /// Plays the clip of a path. One that was asked for before plays as at the first time; while it still loads, nothing more happens.
    /// </summary>
    /// <param name="volume">The clip's own part of the volume that the player has set.</param>
    /// <param name="touch">How this one stroke differs from the others.</param>
    public void AsyncLoadAudio(AssetType assetType, string path, float volume, bool isloop, SoundPlayType playT, SoundTouch touch)
    {
        // UnloadSound lowers its path too, so both find the same entry however the caller writes
        // it.
        path = path.ToLower2();
        if (_soundPathToParam.TryGetValue(path, out var known))
        {
            // Only the touch comes from this call. Volume, loop and play type stay those of the
            // first request.
            playMusicOrSound(known, touch);
            return;
        }
        var requests = _listPool.alloc();
        requests.Add(new PlayParam(assetType, volume, isloop, playT, touch));
        // Both dictionaries are filled before the wait begins, because the callbacks look up the
        // path by result and then the requests by path.
        _soundPathToParam[path] = requests;
        var result = AssetManager.Instance.LoadAsyncResourcesLoadResultWithPathAndExt<AudioClip>(path, ".ogg", LoadPriority.eNormal);
        loading[result] = path;
        WaitforResource(result);
    }

    /// <summary>Lets go of a clip. A source that plays it goes on.</summary>
    public void UnloadSound(string path)
    {
        path = path.ToLower2();
        var manager = ResourcesManager.instance;
        // In editor mode the entry stays, so a later request still finds the clip.
        if (manager.m_mode == LoadAssetMode.Editor)
            return;
        if (_soundPathToParam.Remove(path, out var requests))
        {
            // A request whose clip hasn't arrived has nothing to give back. Its entry is gone all
            // the same, so updateForItem won't play the clip when it comes.
            foreach (var request in requests.Where(request => request._ac != null))
                manager.UnLoadResource(request._ac);
        }
        else if (manager.m_resLoader is ABResourcesLoader loader && loader.m_relativeFileToAsset.TryGetValue(path, out var asset))
        {
            // The loader can hold an asset that was never requested here; it is let go by the same
            // path.
            manager.UnLoadResource(asset);
        }
    }

    /// <summary>
    /// Stops the waits first, then forgets all requests, so the next request for any path starts a
    /// new load.
    /// </summary>
    public void Release()
    {
        CancelAllWaitResources();
        loading.Clear();
        foreach (var requests in _soundPathToParam.Values)
            _listPool.recycle(requests);
        _soundPathToParam.Clear();
    }

    protected override void updateForItem(AsyncLoadResult result)
    {
        var path = Take(result);
        // The clip is taken out of the result before the result goes back for reuse.
        var clip = ((AsyncResourcesLoadResult)result).asset as AudioClip;
        ResourcesManager.instance.RecycleLoader((AsyncResourcesLoadResult)result);
        if (clip == null)
        {
            Report(path);
            return;
        }
        if (!_soundPathToParam.TryGetValue(path, out var requests))
            return;
        foreach (var request in requests)
            request._ac = clip;
        // The sound may no longer be wanted by the time it has loaded. The clip is kept either
        // way, so a later request plays at once.
        if (_mgr.IsWanted(requests[0]._assetType, path))
            playMusicOrSound(requests, requests[0]._touch);
    }

    protected override void updateForBadResource(AsyncLoadResult result)
    {
        var path = Take(result);
        ResourcesManager.instance.RecycleLoader((AsyncResourcesLoadResult)result);
        Report(path);
        // Without its entry the path counts as new, so the next request tries to load it again.
        if (_soundPathToParam.Remove(path, out var requests))
            _listPool.recycle(requests);
    }

    static void Report(string path) => EventHelper.DoException($"未知的音乐资源:{path}");

    string Take(AsyncLoadResult result)
    {
        loading.Remove(result, out var path);
        return path ?? "";
    }

    void playMusicOrSound(List<PlayParam> requests, SoundTouch touch)
    {
        // Requests without a clip are passed over, which is why asking again during a load has no
        // effect.
        foreach (var request in requests.Where(request => request._ac != null))
        {
            try
            {
                // Music takes only volume and loop; play type and touch matter to sounds alone.
                if (request._assetType == AssetType.Music)
                    _mgr.AudioSourcePool!.PlayMusic(request._ac, request._volume, request._isloop);
                else
                    _mgr.AudioSourcePool!.PlaySound(request._ac, request._volume, request._playT, request._isloop, touch);
            }
            catch (Exception e)
            {
                // A failure to play is logged here and doesn't reach the caller or stop the
                // remaining requests.
                LogHub.Error(e.ToString());
            }
        }
    }

    class PlayParam(AssetType assetType, float volume, bool isloop, SoundPlayType playT, SoundTouch touch)
    {
        public readonly AssetType _assetType = assetType;
        public readonly float _volume = volume;
        public readonly bool _isloop = isloop;
        public readonly SoundPlayType _playT = playT;
        public readonly SoundTouch _touch = touch;
        /// <summary>
        /// Null until updateForItem stores the loaded clip.
        /// </summary>
        public AudioClip? _ac;
    }
}
