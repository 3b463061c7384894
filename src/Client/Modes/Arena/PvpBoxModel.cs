/// <summary>The box that victories in the arena fill.</summary>
public class PvpBoxModel : Singleton<PvpBoxModel>, IPlayerData
{
    public PvpBoxState status { get; private set; }

    public int progress { get; private set; }

    /// <summary>When the waiting ends, in milliseconds on the server's clock.</summary>
    public long trigger { get; private set; }

    public void SCPvpBattleBoxUpdate(SCPvpBattleBoxUpdate message)
    {
        status = (PvpBoxState)message.status;
        progress = message.progress;
        trigger = message.triggerTime;
        NotificationManager.Instance.Notify(ApplicationCMD.PvpBox);
    }

    public void ClearData() => Clear();
}
