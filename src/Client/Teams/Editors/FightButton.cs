/// <summary>The button that starts a battle. From the request until the battle opens it waits, and a blocker covers its window.</summary>
public class FightButton : Component
{
    /// <summary>Seconds until a request counts as lost.</summary>
    const float Patience = 15;

    public GameButton GameButton_Fight = null!;
    public SceneObject Rect_NoUt = null!;
    public SceneObject Rect_NoUtFree = null!;
    public SceneObject Rect_Ut = null!;
    public Image Image_FightTok = null!;
    public Text Text_NeedFightTok = null!;
    public SceneObject FillTok = null!;
    public BattleBlocker GameButton_BeforBattleBG = null!;

    /// <summary>When the request left that is still unanswered.</summary>
    double? sendFightTime;
    bool isFree;

    public bool IsWaiting => GameButton_BeforBattleBG.SceneObject.ActiveSelf;

    /// <param name="isFree">Shows no price.</param>
    public void Ready(bool isFree)
    {
        this.isFree = isFree;
        stopUtRotation();
    }

    /// <param name="hintsAtRefill">Marks the button when an item would bring what is lacking.</param>
    public void ShowPrice(FightEnergy energy, int price, bool hintsAtRefill)
    {
        var isShort = energy.Amount < price;
        Image_FightTok.SetSprite(IconType.Token, energy.Icon);
        Text_NeedFightTok.Content = $"{price}";
        Text_NeedFightTok.Color = isShort ? Prices.Red : Prices.Cream;
        FillTok.SetActive(hintsAtRefill && isShort && energy.CanRefill);
    }

    public void AwaitAnswer()
    {
        ShowFace(Rect_Ut);
        GameButton_BeforBattleBG.SceneObject.SetActive(true);
        sendFightTime = Clock.RealTime;
    }

    /// <summary>Loads the battle that the server has granted, however late.</summary>
    public void Load(Action open)
    {
        ShowFace(Rect_Ut);
        sendFightTime = null;
        GameButton_BeforBattleBG.Enter(open);
    }

    public void stopUtRotation()
    {
        ShowFace(isFree ? Rect_NoUtFree : Rect_NoUt);
        GameButton_BeforBattleBG.Hide();
        sendFightTime = null;
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime - sendFightTime >= Patience)
            stopUtRotation();
    }

    protected override void OnDisable() => GameButton_BeforBattleBG.downloadTip.StopCheck();

    void ShowFace(SceneObject face)
    {
        foreach (var each in new[] { Rect_NoUt, Rect_NoUtFree, Rect_Ut })
            each.SetActive(each == face);
    }
}
