/// <summary>A card of the tarot, face up or face down.</summary>
public class TarotDrawCardItem : Component
{
    const float HalfTurn = 0.25f;

    public TarotFace frontSideGo = null!;
    public SceneObject reverseSideGo = null!;

    /// <summary>Its back.</summary>
    public GameButton bgButton = null!;
    public SceneObject claimedGo = null!;
    public SceneObject claimedEffectGo = null!;
    public Text percentText = null!;

    /// <summary>In per cent with two decimals, and never nothing.</summary>
    public static string Chance(int weight, int totalWeight) =>
        Math.Max(0.01, Math.Round(weight * 100.0 / Math.Max(1, totalWeight), 2)).ToString("0.00", LanguageManager.Instance.Numbers);

    /// <param name="totalWeight">Of all that is still to be won, to show this one's chance; 0 shows none.</param>
    public void SetFrontSide(int rewardSn, bool isClaimed, int totalWeight = 0)
    {
        var reward = ActivityModel.Instance.GetRewardConfig(rewardSn);
        ShowSide(isFront: reward != null);
        claimedGo.SetActive(isClaimed);
        if (reward == null)
            return;
        frontSideGo.Show(reward);
        percentText.Content = totalWeight > 0 ? TextOf("shop_recharge_gems_more_001", Chance(reward.weight, totalWeight)) : "";
    }

    public void SetReverseSide() => ShowSide(isFront: false);

    /// <summary>Turns it face up.</summary>
    public Tween Rotation(int rewardSn)
    {
        claimedEffectGo.SetActive(true);
        return Tween
            .Sequence()
            .Append(Squeeze(1, 0, Ease.InSine))
            .Append(Tween.After(0.01f, () => SetFrontSide(rewardSn, isClaimed: false)))
            .Append(Squeeze(0, 1, Ease.OutBack));
    }

    protected override void OnDisable()
    {
        claimedEffectGo.SetActive(false);
        Transform.LocalScale = Vector3.One;
    }

    Tween Squeeze(float from, float to, Ease ease) =>
        new Tween(HalfTurn, share => Transform.LocalScale = new(float.Lerp(from, to, share), 1, 1)).SetEase(ease);

    void ShowSide(bool isFront)
    {
        frontSideGo.SceneObject.SetActive(isFront);
        reverseSideGo.SetActive(!isFront);
        claimedGo.SetActive(false);
    }
}
