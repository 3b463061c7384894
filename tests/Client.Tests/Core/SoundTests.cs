/*
 * Checks music and sound from the manager down to the audio sources. The constructor gives the
 * resource loader ready clips, switches music and sound on and configures audio 1 as music and 2
 * as a sound. Tests then go through SoundManager, its Soundtrack or the source player directly,
 * and move time on by stepping the engine. Work that needs a clip from the loader is followed by
 * Frame, as the clip is not there at once.
 */
using Orvex.Engine;

public class SoundTests : ClientTest
{
    /// <summary>
    /// The keys are in lower case while the configured names begin with a capital, so "Town" is
    /// found just if the path is lowered first. The lengths in seconds matter to the tests that
    /// wait for a sound to end.
    /// </summary>
    readonly Dictionary<string, AudioClip> clips = new()
    {
        ["assets/gameassets/music/town"] = Clip("town", 10),
        ["assets/gameassets/music/shop"] = Clip("shop", 10),
        ["assets/gameassets/sound/hit"] = Clip("hit", 2),
        ["assets/gameassets/sound/long"] = Clip("long", 6),
    };

    readonly AudioSourcePlayerScript player;
    readonly SoundManager manager;

    public SoundTests()
    {
        ResourcesManager.instance.m_resLoader = new ReadyAssets(clips.ToDictionary(clip => clip.Key, EngineObject (clip) => clip.Value));
        PlayerModel.Instance.MusicSetting = PlayerModel.Instance.SoundSetting = true;
        ConfAudio.dic[1] = new ConfAudio
        {
            sn = 1,
            fileName = "Town",
            soundValue = 50,
            loop = 1,
        };
        ConfAudio.dic[2] = new ConfAudio
        {
            sn = 2,
            fileName = "Hit",
            soundValue = 80,
        };
        manager = SoundManager.Instance;
        player = manager.AudioSourcePool!;
    }

    [Fact]
    public void Music_sounds_after_a_pause_as_it_should()
    {
        // Muted music still runs, at volume 0, so lifting the mute needs no new start.
        ClientData.Instance.NewSetMusicMute(true);
        manager.PlayMusic(1);
        Frame();
        Assert.True(player.musicPlayer!.IsPlaying);
        Assert.Equal(0, player.musicPlayer.Volume);

        ClientData.Instance.NewSetMusicMute(false);
        // Lifting the mute a second time must leave the volume at the configured 50 percent.
        ClientData.Instance.NewSetMusicMute(false);
        Assert.Equal(0.5f, player.musicPlayer.Volume);
        // The player's volume and the configured one multiply: 0.8 * 0.5 = 0.4.
        manager.SetMusicVolume(0.8f);
        Assert.Equal(0.4f, player.musicPlayer.Volume);

        manager.SetMusicVolume(1);
        manager.StopMusic();
        manager.PlayMusic(1);
        // Read without a frame in between, so the full volume has to be back as soon as the music
        // is played again.
        Assert.Equal(0.5f, player.musicPlayer.Volume);
    }

    [Fact]
    public void A_windows_music_gives_way_to_that_of_its_place_which_goes_on_where_it_stopped()
    {
        ConfAudio.dic[3] = new ConfAudio
        {
            sn = 3,
            fileName = "Shop",
            soundValue = 100,
            loop = 1,
        };
        var soundtrack = manager.Soundtrack;
        soundtrack.Enter(1);
        Frame();
        // Together with the step inside Frame the town music has now played 4.1 s, which is where
        // it must go on later. The tolerance below covers the steps after Leave.
        EngineLoop.Run(4, 0.1f);
        var shop = new object();
        soundtrack.Ask(shop, 3);
        Frame();
        Assert.Equal("shop", player.musicPlayer!.Clip!.Name);

        soundtrack.Leave(shop);
        EngineLoop.Run(0.2f, 0.1f);
        Assert.Equal("town", player.musicPlayer.Clip.Name);
        Assert.Equal(4.1f, player.musicPlayer.Time, 0.2f);

        // Silence is a request like any other: while the shop holds it, even entering a new place
        // starts nothing, and that place's music begins once the request is withdrawn.
        soundtrack.Ask(shop, Soundtrack.Silence);
        Assert.False(player.musicPlayer.IsPlaying);
        soundtrack.Enter(3);
        Assert.False(player.musicPlayer.IsPlaying);
        soundtrack.Leave(shop);
        EngineLoop.Run(0.2f, 0.1f);
        Assert.Equal("shop", player.musicPlayer.Clip!.Name);
    }

    [Fact]
    public void Battle_music_begins_with_a_phrase_and_under_a_great_moment_softly()
    {
        var battle = new AudioClip(new short[AudioClip.SampleRate * AudioClip.Channels * 10], "battle") { Entrances = [0, 4, 7] };
        player.PlayMusic(battle, 1, true);
        // Music comes back at the next entrance after the point where it stopped. Stopped at 1 s
        // it returns at 4; after 4 s more it stands at 8, past the last entrance, and returns at
        // 0.
        foreach (var (played, entrance) in new[] { (1, 4), (4, 0) })
        {
            EngineLoop.Run(played, 0.1f);
            player.StopMusic();
            // The hush is asked for while nothing plays and must still hold for the music that
            // starts next.
            player.HushMusic();
            player.PlayMusic(battle, 1, true);
            Assert.Equal(entrance, player.musicPlayer!.Time, 0.01f);
            Assert.Equal(0.56f, player.musicPlayer.Volume);
        }
        // Two seconds later the hush has worn off by itself.
        EngineLoop.Run(2, 0.1f);
        Assert.Equal(1, player.musicPlayer!.Volume);
    }

    [Fact]
    public void A_stopped_sound_does_not_cut_the_next_one_on_its_source()
    {
        player.PlaySound(clips["assets/gameassets/sound/hit"], 1, SoundPlayType.Add, false);
        EngineLoop.Run(1, 0.1f);
        // The hit lasts 2 s and is stopped after 1, so its natural end would fall 1 s into the
        // sounds that follow.
        player.StopSound("hit");
        // Two sources are idle now, one of them the stopped sound's.
        player.PlaySound(clips["assets/gameassets/sound/long"], 1, SoundPlayType.Add, false);
        player.PlaySound(clips["assets/gameassets/sound/long"], 1, SoundPlayType.Add, false);

        // Three seconds are past the hit's end but only half of the long sound, so both copies
        // must still play. At 6.2 s they are over.
        EngineLoop.Run(3, 0.1f);
        Assert.Equal(2, Playing().Count);
        EngineLoop.Run(3.2f, 0.1f);
        Assert.Empty(Playing());
        // A source handed out after use must not keep its last clip.
        Assert.Null(player.putOut().Clip);
    }

    [Fact]
    public void Copies_of_a_sound_join_as_they_are_told()
    {
        var hit = clips["assets/gameassets/sound/hit"];
        Assert.True(player.PlaySound(hit, 1, SoundPlayType.Add, false));
        Assert.True(player.PlaySound(hit, 1, SoundPlayType.Add, false));
        Assert.True(player.PlaySound(hit, 1, SoundPlayType.Add, true));
        // Skip refuses a sound that is already playing, whereas Add lays another copy over it.
        Assert.False(player.PlaySound(hit, 1, SoundPlayType.Skip, false));
        Assert.Equal(3, Playing().Count);

        // Sounds run on while the time scale is 0. After 2.2 s the two single copies of 2 s are
        // over, and one step at normal scale leaves just the loop.
        Clock.TimeScale = 0;
        EngineLoop.Run(2.2f, 0.1f);
        Clock.TimeScale = 1;
        EngineLoop.Step(0.1f);
        Assert.True(Assert.Single(Playing()).Loop);
        // Rest ends the copies that play, even a looping one, and leaves a single new one.
        Assert.True(player.PlaySound(hit, 1, SoundPlayType.Rest, false));
        Assert.False(Assert.Single(Playing()).Loop);
    }

    [Fact]
    public void What_cannot_play_is_told_once()
    {
        // Neither an unknown number nor a sound that is switched off reports an error; the one
        // error expected below belongs to the music.
        manager.PlaySound(999);
        PlayerModel.Instance.SoundSetting = false;
        manager.PlaySound(2);
        Frame();
        Assert.Empty(Playing());

        manager.PlayMusic("nowhere", true);
        Frame();
        Assert.Equal(["Exception: 未知的音乐资源:assets/gameassets/music/nowhere"], TakeErrors());
    }

    /// <summary>
    /// Makes silence of the given length: one second takes SampleRate samples for each channel.
    /// </summary>
    static AudioClip Clip(string name, int seconds) => new(new short[AudioClip.SampleRate * AudioClip.Channels * seconds], name);

    /// <summary>
    /// Updates the loader before the engine steps, so that a clip asked for earlier can already be
    /// playing when the step is done.
    /// </summary>
    static void Frame()
    {
        ResourcesManager.instance.OnUpdate();
        EngineLoop.Step(0.1f);
    }

    List<AudioSource> Playing() => player.SceneObject.GetComponentsBelow<AudioSource>().FindAll(source => source.IsPlaying);
}
