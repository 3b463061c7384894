/// <summary>What this device remembers for itself, and the events by which the music follows the player's settings.</summary>
public class ClientData : Singleton<ClientData>
{
    public const string PlayerKey_MusicVolume = "MusicVolume";
    public const string PlayerKey_SoundVolume = "SoundVolume";
    public const string PlayerKey_MusicIsMute = "MusicIsMute";
    public const string PlayerKey_SoundIsMute = "SoundIsMute";
    public const string PlayerFightA_LevelId = "PlayerFightA_LevelId";
    public const string PlayerFightA_FoodNum = "PlayerFightA_FoodNum";
    public const string PlayerFightA_SteelNum = "PlayerFightA_SteelNum";
    public const string PlayerFightA_GuideId = "PlayerFightA_GuideId";
    public const string IsOpenSurvy = "IsOpenSurvy";
    public const string SummonFreeTime = "SummonFreeTime";
    public const string SummonFreeTime2 = "SummonFreeTime2";

    public event Action? OnMusicMuteChange;
    public event Action? OnSoundMuteChange;
    public event Action? OnMusicVolumeChange;
    public event Action? OnSoundVolumeChange;

    /// <summary>Silences the music for a while (true) whatever the player's settings say.</summary>
    public event Action<bool>? SetMusicMuteEvent;

    /// <summary>Silences all sounds for a while (true) whatever the player's settings say.</summary>
    public event Action<bool>? SetSoundMuteEvent;

    public string ClientVersion => "v0.8.0";

    /// <summary>The player's setting, as is the next.</summary>
    public bool MusicIsMute { get; set; } = true;

    public bool SoundIsMute { get; set; } = true;

    /// <summary>The language of all texts, such as "English"; null until it is first set.</summary>
    public string? Language { get; set; }

    public float MusicVolume => SettingsStore.GetFloat(PlayerKey_MusicVolume, 1);

    public float SoundVolume => SettingsStore.GetFloat(PlayerKey_SoundVolume, 1);

    /// <summary>Tells that the player's music setting has changed.</summary>
    public void SetMusicMute(bool value) => EventHelper.Instance.Do(OnMusicMuteChange);

    /// <summary>Tells that the player's sound setting has changed.</summary>
    public void SetSoundMute(bool value) => EventHelper.Instance.Do(OnSoundMuteChange);

    /// <summary>Silences the music, or lets it sound again, without touching the player's setting.</summary>
    public void NewSetMusicMute(bool mute) => EventHelper.Instance.Do(SetMusicMuteEvent, mute);

    /// <inheritdoc cref="NewSetMusicMute"/>
    public void NewSetSoundMute(bool mute) => EventHelper.Instance.Do(SetSoundMuteEvent, mute);

    public void SetMusicVolume(float value)
    {
        SettingsStore.SetFloat(PlayerKey_MusicVolume, value);
        EventHelper.Instance.Do(OnMusicVolumeChange);
    }

    public void SetSoundVolume(float value)
    {
        SettingsStore.SetFloat(PlayerKey_SoundVolume, value);
        EventHelper.Instance.Do(OnSoundVolumeChange);
    }

    public int GetFightALevelId() => SettingsStore.GetInt(PlayerFightA_LevelId, 1);

    public void SetFightALevelId(int value) => SettingsStore.SetInt(PlayerFightA_LevelId, value);

    public int GetFightAFoodNum() => SettingsStore.GetInt(PlayerFightA_FoodNum);

    public void SetFightAFoodNum(int value) => SettingsStore.SetInt(PlayerFightA_FoodNum, value);

    public int GetFightASteelNum() => SettingsStore.GetInt(PlayerFightA_SteelNum);

    public void SetFightASteelNum(int value) => SettingsStore.SetInt(PlayerFightA_SteelNum, value);

    public int GetFightAGuideId() => SettingsStore.GetInt(PlayerFightA_GuideId);

    public void SetFightAGuideId(int value) => SettingsStore.SetInt(PlayerFightA_GuideId, value);

    public int GetIsOpenSurvy() => SettingsStore.GetInt(IsOpenSurvy);

    public void SetIsOpenSurvy(int value) => SettingsStore.SetInt(IsOpenSurvy, value);

    public int GetSummonFreeTime() => SettingsStore.GetInt(SummonFreeTime);

    public void SetSummonFreeTime(int value) => SettingsStore.SetInt(SummonFreeTime, value);

    public int GetSummonFreeTime2() => SettingsStore.GetInt(SummonFreeTime2);

    public void SetSummonFreeTime2(int value) => SettingsStore.SetInt(SummonFreeTime2, value);
}
