/// <summary>A reward as a row of a list: its picture, its name and its count.</summary>
public class HeroAscendedGiftAwardItem : Component
{
    // The template sets these.
    public Text Text_Num = null!;
    public Text Text_Name = null!;
    public AwardItemScript1 awardItem = null!;

    public void SetData(RewardData reward)
    {
        var (type, itemId, itemNum) = reward;
        var name = type switch
        {
            BonusType.Resource => ConfGameResource.Get(itemId)?.name,
            BonusType.Item => ConfItem.Get(itemId)?.name,
            BonusType.Hero => ConfHero.Get(itemId)?.name,
            BonusType.Troop => ConfTroops.Get(itemId)?.name,
            _ => null,
        };
        Text_Num.Content = $"<color=#BBD7EE>x</color> {itemNum}";
        Text_Name.Content = name == null ? "" : TextOf(name);
        awardItem.SetData(type, itemId, 0, 0, 1, DropAwards.Layout);
    }
}
