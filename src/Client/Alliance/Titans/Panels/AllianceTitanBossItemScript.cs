/// <summary>The titan on the campaign's map, or the wait for the next one.</summary>
public class AllianceTitanBossItemScript : Follower
{
    public SceneObject Rect_Root = null!;
    public PolygonButton GameButton_Item = null!;
    public FigureStand Rect_IconModelParent = null!;
    public StarRow Rect_Stars = null!;
    public TitanHealth Slider_Hp = null!;
    public TitanClock clock = null!;

    bool isFadedIn = true;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    /// <summary>It goes with the map's chapters, but at once.</summary>
    public void CrossFadeAlpha(float value)
    {
        // Only a full 1 counts as shown: a value of 0.5 hides the titan just as 0 does, since
        // nothing here fades by degrees.
        isFadedIn = value == 1;
        UpdateView();
    }

    protected override void OnCreate() =>
        GameButton_Item.onClick = static _ =>
        {
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
            WindowMemoryManager.Forget(WindowType.Window_AllianceTitanHunt);
            WindowManager.ShowWindow(WindowType.Window_AllianceTitanHunt);
        };

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.ALLIANCE_REFRESH, UpdateView);
        // The subscription only answers later refreshes, so the first drawing is done by hand.
        UpdateView();
    }

    void UpdateView()
    {
        var titan = Hunt.GetCurAllianceTitanInfo();
        // EndTime is -1 while no hunt is open, which hides the whole item; 0 and above keep it, be
        // it a titan or an empty place.
        Rect_Root.SetActive(isFadedIn && titan.EndTime >= 0);
        Transform.AnchoredPosition = Hunt.CurTitanPos;
        GameButton_Item.SceneObject.SetActive(titan.Id > 0);
        // Stands before the return because an empty place, with Id 0, still needs its countdown to
        // the next titan.
        clock.Show(titan);
        if (titan.Id <= 0)
            return;
        Rect_IconModelParent.Show(titan.Model);
        Rect_Stars.Show(titan.Star);
        Slider_Hp.Show(titan);
    }
}
