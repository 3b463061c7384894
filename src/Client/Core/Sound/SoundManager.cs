/// <summary>
/// Plays music and sounds by their audio id, if the player's settings allow it. There is one, and it outlives every scene.
/// </summary>
public class SoundManager : Component
{
    static SoundManager? _instance;

    /// <summary>Set in the template.</summary>
    public AudioSourcePlayerScript? AudioSourcePool;

    /// <summary>They take the music's place for a moment: a boss comes and falls, a level is reached, an epic reward opens.</summary>
    static readonly HashSet<int> greatMoments = [3, 28, 2009, 2010, 2015, 2024];

    readonly SoundVariety variety = new();

    /// <summary>The path of the music that was asked for last; another piece may still be loading.</summary>
    string? musicWanted;
    readonly Dictionary<string, Transform> m_soundEffectObjs = [];
    Transform m_soundRoot = null!;
    AudioClipLoader _acLoader = null!;

    public static SoundManager Instance
    {
        get
        {
            if (_instance != null)
                return _instance;
            _instance = FindLive();
            if (_instance == null)
                _instance = new SceneObject("SoundManager") { KeepAcrossScenes = true }.AddComponent<SoundManager>();
            updateMusicVolume();
            updateSoundVolume();
            var data = ClientData.Instance;
            data.OnMusicMuteChange -= updateMusicVolume;
            data.OnMusicMuteChange += updateMusicVolume;
            data.OnMusicVolumeChange -= updateMusicVolume;
            data.OnMusicVolumeChange += updateMusicVolume;
            data.OnSoundMuteChange -= updateSoundVolume;
            data.OnSoundMuteChange += updateSoundVolume;
            data.OnSoundVolumeChange -= updateSoundVolume;
            data.OnSoundVolumeChange += updateSoundVolume;
            data.SetMusicMuteEvent -= MuteMusic;
            data.SetMusicMuteEvent += MuteMusic;
            data.SetSoundMuteEvent -= MuteSounds;
            data.SetSoundMuteEvent += MuteSounds;
            return _instance;
        }
    }

    /// <summary>True while there is none; asking doesn't make one.</summary>
    public static bool InstanceNull => _instance == null;

    /// <summary>The music's volume now; 0 while it is muted.</summary>
    public float m_musicVolume { get; private set; }

    /// <summary>The sounds' volume now; 0 while they are muted.</summary>
    public float m_soundVolume { get; private set; }

    /// <summary>Screens and windows say here which music they want.</summary>
    public Soundtrack Soundtrack { get; }

    public SoundManager() => Soundtrack = new Soundtrack(this);

    public void PlayMusic(int soundId)
    {
        if (Find(soundId) is { } row)
            playSound(AssetType.Music, row.fileName, row.soundValue / 100f, row.loop == 1, (SoundPlayType)row.addSelf);
    }

    /// <summary>Plays the music in a file.</summary>
    public void PlayMusic(string SoundName, bool bLoop) => playSound(AssetType.Music, SoundName, 1, bLoop, SoundPlayType.Add);

    public void PlaySound(int soundId) => PlaySoundAt(soundId, 0);

    /// <param name="pan">Where it sounds, from -1 left to 1 right.</param>
    public void PlaySoundAt(int soundId, float pan)
    {
        if (Find(soundId) is { } row)
            PlaySound(row, row.loop == 1, (SoundPlayType)row.addSelf, pan);
    }

    /// <summary>Plays the sound once, joining copies of itself in the given way.</summary>
    public void PlaySound(int soundSn, SoundPlayType type)
    {
        if (Find(soundSn) is { } row)
            PlaySound(row, false, type, 0);
    }

    public void StopMusic(float fadeSeconds = AudioSourcePlayerScript.MusicFade)
    {
        musicWanted = null;
        AudioSourcePool!.StopMusic(fadeSeconds);
    }

    public void StopSound(int SoundSn)
    {
        if (Find(SoundSn) is { } row)
            AudioSourcePool!.StopSound(row.fileName);
    }

    public void StopSoundGroups(List<int> _soundSnList) => _soundSnList.ForEach(StopSound);

    /// <summary>False for music that has come too late.</summary>
    internal bool IsWanted(AssetType assetType, string path) => assetType != AssetType.Music || path == musicWanted;

    /// <summary>Lets go of a loaded clip.</summary>
    public void UnloadSound(AssetType assetType, int soundId)
    {
        if (Find(soundId) is { } row)
            UnloadSound(assetType, row.fileName);
    }

    /// <inheritdoc cref="UnloadSound(AssetType, int)"/>
    public void UnloadSound(AssetType assetType, string soundName) => _acLoader.UnloadSound(PathOf(assetType, soundName));

    public void SetMusicVolume(float volume)
    {
        // A pause and an advert may both end, each bringing the music back.
        if (volume == m_musicVolume)
            return;
        m_musicVolume = volume;
        AudioSourcePool!.SetMusicVolume(volume);
    }

    public void SetSoundVolume(float volume)
    {
        if (volume == m_soundVolume)
            return;
        m_soundVolume = volume;
        AudioSourcePool!.SetSoundVolume(volume);
    }

    /// <summary>Mutes the music, or gives it the volume that the player has set.</summary>
    public void SetMusicMute(bool mute) => SetMusicVolume(mute ? 0 : ClientData.Instance.MusicVolume);

    /// <summary>An object to hang things on by name; made on first request.</summary>
    public Transform GetSoundEffectObj(string szName)
    {
        if (!m_soundEffectObjs.TryGetValue(szName, out var obj))
            m_soundEffectObjs[szName] = obj = new SceneObject(szName, m_soundRoot).Transform;
        return obj;
    }

    public void Clear()
    {
        _acLoader.Release();
        foreach (var obj in m_soundEffectObjs.Values)
            if (obj != null)
                EngineObject.Destroy(obj.SceneObject);
        m_soundEffectObjs.Clear();
    }

    protected override void OnCreate()
    {
        m_soundRoot = new SceneObject("SoundManager", Transform).Transform;
        _acLoader = new AudioClipLoader(this);
        if (AudioSourcePool == null)
            AudioSourcePool = SceneObject.AddComponent<AudioSourcePlayerScript>();
        AudioSourcePool.Init();
    }

    static SoundManager? FindLive() =>
        Scene.Roots.Select(root => root.SceneObject.GetComponentBelow<SoundManager>()).FirstOrDefault(manager => manager != null);

    static void updateMusicVolume() => MuteMusic(ClientData.Instance.MusicIsMute);

    static void MuteMusic(bool mute)
    {
        if (_instance != null)
            _instance.SetMusicMute(mute);
    }

    static void updateSoundVolume() => MuteSounds(ClientData.Instance.SoundIsMute);

    static void MuteSounds(bool mute)
    {
        if (_instance != null)
            _instance.SetSoundVolume(mute ? 0 : ClientData.Instance.SoundVolume);
    }

    static ConfAudio? Find(int soundId)
    {
        var row = ConfAudio.Get(soundId);
        if (row == null)
            LogHub.Warning("无效的AudioID：" + soundId);
        return row;
    }

    static string PathOf(AssetType assetType, string soundName) =>
        assetType == AssetType.Music ? ResourcePath.GetMusicPath(soundName) : ResourcePath.GetSoundPath(soundName);

    void PlaySound(ConfAudio row, bool isLoop, SoundPlayType type, float pan)
    {
        var touch = variety.Of(row.sn, pan);
        if (playSound(AssetType.Sound, row.fileName, row.soundValue / 100f, isLoop, type, touch) && greatMoments.Contains(row.sn))
            AudioSourcePool!.HushMusic();
    }

    bool playSound(AssetType assetType, string? soundName, float volume, bool isloop, SoundPlayType playT) =>
        playSound(assetType, soundName, volume, isloop, playT, SoundTouch.Plain);

    bool playSound(AssetType assetType, string? soundName, float volume, bool isloop, SoundPlayType playT, SoundTouch touch)
    {
        var isMute = assetType == AssetType.Music ? ClientData.Instance.MusicIsMute : ClientData.Instance.SoundIsMute;
        if (string.IsNullOrEmpty(soundName) || isMute)
            return false;
        var path = PathOf(assetType, soundName);
        if (assetType == AssetType.Music)
            musicWanted = path.ToLower2();
        _acLoader.AsyncLoadAudio(assetType, path, volume, isloop, playT, touch);
        return true;
    }
}
