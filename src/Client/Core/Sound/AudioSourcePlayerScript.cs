/// <summary>Plays one piece of music, and sounds on as many sources as are needed at once.</summary>
public class AudioSourcePlayerScript : Component
{
    /// <summary>Plays the music. Set in the template, else the first one on this object or below.</summary>
    public AudioSource? musicPlayer;

    readonly Queue<AudioSource> audioSourceQueue = new();
    readonly Dictionary<string, HashSet<AudioSource>> playingAudioSourceDic = [];
    readonly Dictionary<AudioSource, CoolTimeInfo> endings = [];
    readonly HashSetPool<AudioSource> _setPool = new();
    readonly List<AudioSource> allAudioSource = [];

    /// <summary>Called once before the first sound.</summary>
    public void Init()
    {
        if (musicPlayer == null)
            musicPlayer = SceneObject.GetComponentBelow<AudioSource>(true);
        if (musicPlayer == null)
            musicPlayer = SceneObject.AddComponent<AudioSource>();
        for (var i = 0; i < 2; i++)
            audioSourceQueue.Enqueue(MakeSource());
    }

    /// <summary>Music that plays already goes on as it is.</summary>
    public void PlayMusic(AudioClip? ac, float volume, bool isloop)
    {
        if (ac == null || musicPlayer!.IsPlaying && musicPlayer.Clip == ac)
            return;
        Start(musicPlayer, ac, volume, isloop);
    }

    public void StopMusic() => Silence(musicPlayer!);

    /// <summary>True when the sound has started. One that loops plays until <see cref="StopSound"/>.</summary>
    public bool PlaySound(AudioClip? ac, float volume, SoundPlayType playT, bool isloop)
    {
        if (ac == null || playT == SoundPlayType.Skip && playingAudioSourceDic.ContainsKey(ac.Name))
            return false;
        if (playT == SoundPlayType.Rest)
            StopSound(ac.Name);

        var source = putOut();
        Start(source, ac, volume, isloop);
        if (!playingAudioSourceDic.TryGetValue(ac.Name, out var playing))
            playingAudioSourceDic[ac.Name] = playing = _setPool.alloc();
        playing.Add(source);
        if (!isloop)
        {
            // Clips play in real time, whatever speed the game has.
            endings[source] = new CoolTimeInfo
            {
                CoolTime = ac.Length,
                IgnoreTimeScale = true,
                OnComplete = () => End(ac.Name, source),
            };
            CoolTimeManager.Instance.AddCoolTimeEvent(endings[source]);
        }

        return true;
    }

    /// <summary>Stops every sound whose clip has that name.</summary>
    public void StopSound(string name)
    {
        if (playingAudioSourceDic.TryGetValue(name, out var playing))
            foreach (var source in playing.ToArray())
                End(name, source);
    }

    public void SetMusicVolume(float volume) => musicPlayer!.Volume = volume;

    public void SetSoundVolume(float volume)
    {
        foreach (var source in allAudioSource)
            source.Volume = volume;
    }

    public AudioSource putOut() => audioSourceQueue.TryDequeue(out var source) ? source : MakeSource();

    public void putIn(AudioSource audioSource)
    {
        if (!audioSourceQueue.Contains(audioSource))
            audioSourceQueue.Enqueue(audioSource);
    }

    static void Start(AudioSource source, AudioClip clip, float volume, bool isloop)
    {
        source.Stop();
        source.Loop = isloop;
        source.Volume = volume;
        source.Clip = clip;
        source.Play();
    }

    static void Silence(AudioSource source)
    {
        source.Stop();
        source.Clip = null;
    }

    AudioSource MakeSource()
    {
        var source = new SceneObject("Sound", Transform).AddComponent<AudioSource>();
        allAudioSource.Add(source);
        return source;
    }

    void End(string name, AudioSource source)
    {
        // The next sound on this source must not be cut off by this one's end.
        if (endings.Remove(source, out var ending))
            CoolTimeManager.Instance.RemoveCoolTimeEvent(ending);

        Silence(source);
        putIn(source);
        var playing = playingAudioSourceDic[name];
        playing.Remove(source);
        if (playing.Count > 0)
            return;
        playingAudioSourceDic.Remove(name);
        _setPool.recycle(playing);
    }
}
