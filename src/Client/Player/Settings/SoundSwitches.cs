/// <summary>Music and sounds, where the player can't get at the settings.</summary>
public class SoundSwitches : Component
{
    public GameButton Music = null!;
    public SceneObject MusicIsOn = null!;
    public GameButton Sounds = null!;
    public SceneObject SoundsAreOn = null!;

    static PlayerModel Player => PlayerModel.Instance;

    protected override void OnCreate()
    {
        // Each tap negates the value in the model at that moment, so a change made elsewhere in
        // between is respected.
        Music.onEnableClick.Add(() => Flip(static () => Player.SetMusicSetting(!Player.MusicSetting)));
        Sounds.onEnableClick.Add(() => Flip(static () => Player.SetSoundSetting(!Player.SoundSetting)));
    }

    /// <summary>
    /// The settings can change while this is hidden, so the pictures are read afresh each time it
    /// appears.
    /// </summary>
    protected override void OnEnable() => Show();

    void Flip(Action flip)
    {
        // The model changes first, because the two calls below read it; the report sends language
        // and push along too.
        flip();
        Show();
        SettingsWindow.sendDSettingInfo();
    }

    void Show()
    {
        MusicIsOn.SetActive(Player.MusicSetting);
        SoundsAreOn.SetActive(Player.SoundSetting);
    }
}
