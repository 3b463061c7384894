/// <summary>Lies over the campaign's map and leads to the titan, until the player has struck it.</summary>
public class AllianceTitanBossItemButtonScript : Follower
{
    public GameButton GameButton_Titan = null!;
    public CanvasGroup fade = null!;

    bool isFadedIn = true;

    /// <summary>It goes with the map's chapters.</summary>
    public void CrossFadeAlpha(float value, bool play, float duration)
    {
        isFadedIn = value == 1;
        UpdateView();
        Tween.StopOf(fade);
        if (play)
            Tween.To(() => fade.Alpha, alpha => fade.Alpha = alpha, value, duration, fade).SetUnscaled();
        else
            fade.Alpha = value;
    }

    protected override void OnCreate() =>
        GameButton_Titan.onEnableClick.Add(static () => NotificationManager.Instance.Notify(ApplicationCMD.WorldMapMoveToTitan));

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.ALLIANCE_REFRESH, UpdateView);
        UpdateView();
    }

    void UpdateView() =>
        GameButton_Titan.SceneObject.SetActive(isFadedIn && AllianceModel.Instance.Hunt is { IsHunting: true, IsIAttack: false });
}
