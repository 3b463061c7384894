/// <summary>A resource that a level has paid.</summary>
public class TokenForBattleResult : ResultToken
{
    /// <summary>Lights the experience that has brought a new level.</summary>
    public SceneObject Rect_Effect = null!;

    protected override float CountSeconds => 2;

    protected override ResultResource Audible => ResultResource.Exp;

    public static TokenForBattleResult GetTokenItem(Transform parent) => Make<TokenForBattleResult>("TokenForBattleResult", parent);

    public override void InitUI(string iconName, int num, bool isshoweffect)
    {
        base.InitUI(iconName, num, isshoweffect);
        if (isshoweffect && Kind == ResultResource.Exp && PlayerModel.Instance.IsLevelUp)
            Tween.After(0.3f, () => Rect_Effect.SetActive(true), this);
    }

    /// <summary>The video has multiplied food and iron.</summary>
    public void ShowAdReward(float adFactor)
    {
        if (Kind == ResultResource.Food || Kind == ResultResource.Iron)
            CountOn(AdvertRules.Multiplied(tokennum, adFactor));
    }
}
