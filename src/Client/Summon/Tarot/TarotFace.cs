/// <summary>A reward as the tarot shows it, on a card or among those to pick from.</summary>
public class TarotFace : Component
{
    /// <summary>The icon's layout without stars and count, which the face shows itself.</summary>
    const int Bare = 4;

    public AwardItemScript1 awardItem = null!;
    public StarRow stars = null!;
    public Text numText = null!;
    public SceneObject effectGo = null!;
    public Text? nameText;

    public void Show(DActivityTarotRewardPoolItemConf reward)
    {
        awardItem.SetItemData(reward.bonusType, reward.bonusSn, 0, 1, Bare, false, -1);
        stars.Show(awardItem.ItemStar);
        numText.Content = $"<color=#A1CAEC>x</color> {reward.bonusAmount}";
        effectGo.SetActive(reward.blink == 1);
        nameText.IfAlive()?.Content = awardItem.ItemName;
    }
}
