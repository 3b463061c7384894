/// <summary>Plays one piece of music, and sounds on as many sources as are needed at once.</summary>
public class AudioSourcePlayerScript : Component
{
    public const float MusicFade = 0.5f;

    /// <summary>5 dB less.</summary>
    const float Hushed = 0.56f;
    const float HushSeconds = 1.5f;
    const float HushFade = 0.15f;

    /// <summary>Plays the music. Set in the template, else the first one on this object or below.</summary>
    public AudioSource? musicPlayer;

    readonly Queue<AudioSource> audioSourceQueue = new();
    readonly Dictionary<string, HashSet<AudioSource>> playingAudioSourceDic = [];
    readonly Dictionary<AudioSource, CoolTimeInfo> endings = [];
    readonly HashSetPool<AudioSource> _setPool = new();
    readonly List<AudioSource> allAudioSource = [];

    /// <summary>The part of the player's volume that each source takes for itself.</summary>
    readonly Dictionary<AudioSource, float> shares = [];

    /// <summary>Where each piece of music was left, in seconds.</summary>
    readonly Dictionary<string, float> leftAt = [];
    CoolTimeInfo? hush;
    float musicVolume = 1;
    float soundVolume = 1;

    float MusicLevel => shares.GetValueOrDefault(musicPlayer!, 1) * musicVolume * (hush == null ? 1 : Hushed);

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

    /// <summary>
    /// Music that plays already goes on as it is, other music where it was left, or at its next entrance if it has any.
    /// </summary>
    /// <param name="volume">Its part of the volume that the player has set.</param>
    public void PlayMusic(AudioClip? ac, float volume, bool isloop)
    {
        if (ac == null || musicPlayer!.IsPlaying && musicPlayer.Clip == ac)
            return;
        StopMusic();
        shares[musicPlayer] = volume;
        musicPlayer.Loop = isloop;
        musicPlayer.Clip = ac;
        var from = leftAt.GetValueOrDefault(ac.Name);
        if (ac.Entrances.Count > 0)
            from = ac.Entrances.FirstOrDefault(entrance => entrance >= from, ac.Entrances[0]);
        // With several entrances it's a battle's and comes in on the beat. A result's comes in softly, under the end of the fanfare.
        musicPlayer.Volume = ac.Entrances.Count > 1 ? MusicLevel : 0;
        musicPlayer.Play(from);
        musicPlayer.GlideTo(MusicLevel, MusicFade);
    }

    public void StopMusic(float fadeSeconds = MusicFade)
    {
        if (musicPlayer!.IsPlaying)
            leftAt[musicPlayer.Clip!.Name] = musicPlayer.Time;
        musicPlayer.Stop(fadeSeconds);
        musicPlayer.Clip = null;
    }

    /// <summary>Makes the music step back for a great moment.</summary>
    public void HushMusic()
    {
        if (hush != null)
            CoolTimeManager.Instance.RemoveCoolTimeEvent(hush);
        hush = new CoolTimeInfo
        {
            CoolTime = HushSeconds,
            IgnoreTimeScale = true,
            OnComplete = () =>
            {
                hush = null;
                musicPlayer!.GlideTo(MusicLevel, MusicFade);
            },
        };
        CoolTimeManager.Instance.AddCoolTimeEvent(hush);
        musicPlayer!.GlideTo(MusicLevel, HushFade);
    }

    /// <summary>True when the sound has started. One that loops plays until <see cref="StopSound"/>.</summary>
    /// <param name="volume">Its part of the volume that the player has set.</param>
    public bool PlaySound(AudioClip? ac, float volume, SoundPlayType playT, bool isloop) =>
        PlaySound(ac, volume, playT, isloop, SoundTouch.Plain);

    /// <inheritdoc cref="PlaySound(AudioClip, float, SoundPlayType, bool)"/>
    public bool PlaySound(AudioClip? ac, float volume, SoundPlayType playT, bool isloop, SoundTouch touch)
    {
        if (ac == null || playT == SoundPlayType.Skip && playingAudioSourceDic.ContainsKey(ac.Name))
            return false;
        if (playT == SoundPlayType.Rest)
            StopSound(ac.Name);

        var source = putOut();
        source.Stop();
        shares[source] = volume * touch.Volume;
        source.Loop = isloop;
        source.Volume = shares[source] * soundVolume;
        source.Speed = touch.Speed;
        source.Pan = touch.Pan;
        source.Clip = ac;
        source.Play();
        if (!playingAudioSourceDic.TryGetValue(ac.Name, out var playing))
            playingAudioSourceDic[ac.Name] = playing = _setPool.alloc();
        playing.Add(source);
        if (!isloop)
        {
            // Clips play in real time, whatever speed the game has.
            endings[source] = new CoolTimeInfo
            {
                CoolTime = ac.Length / touch.Speed,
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

    public void SetMusicVolume(float volume)
    {
        musicVolume = volume;
        musicPlayer!.Volume = MusicLevel;
    }

    public void SetSoundVolume(float volume)
    {
        soundVolume = volume;
        foreach (var source in allAudioSource)
            source.Volume = shares.GetValueOrDefault(source, 1) * volume;
    }

    public AudioSource putOut() => audioSourceQueue.TryDequeue(out var source) ? source : MakeSource();

    public void putIn(AudioSource audioSource)
    {
        if (!audioSourceQueue.Contains(audioSource))
            audioSourceQueue.Enqueue(audioSource);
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
