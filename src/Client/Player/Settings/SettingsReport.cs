using Orvex.Net;

/// <summary>
/// Hands the player's settings to the servers, which bring them back with every login. What is chosen without a line is kept on this
/// machine until they can hear of it.
/// </summary>
public static class SettingsReport
{
    static string Key => "UntoldSettings" + PlayerModel.Instance.ID;

    public static void Send(CSSetConfig change)
    {
        Net.Send(change, false);
        if (!NetManager.Instance.IsConnected)
            KeptMessages.Write(Key, KeptMessages.Read(Key, MsgDef.CSSetConfig), change);
    }

    /// <summary>To be called when the line is back.</summary>
    public static void SendKept()
    {
        if (KeptMessages.Read(Key, MsgDef.CSSetConfig) is not CSSetConfig kept)
            return;
        SettingsStore.Delete(Key);
        var player = PlayerModel.Instance;
        if (kept.langSpecified)
        {
            player.SetLanguageSetting(kept.lang);
            player.SetMusicSetting(kept.music);
            player.SetSoundSetting(kept.audio);
            player.SetPushSetting(kept.push);
        }
        if (kept.colorblindSpecified)
            player.SetColorBlindness(kept.colorblind);
        Send(kept);
    }
}
