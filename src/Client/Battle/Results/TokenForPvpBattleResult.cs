/// <summary>A resource that was taken from another player.</summary>
public class TokenForPvpBattleResult : ResultToken
{
    protected override float CountSeconds => 1;

    protected override ResultResource Audible => ResultResource.Food;

    public static TokenForPvpBattleResult GetTokenItem(Transform parent) =>
        Make<TokenForPvpBattleResult>("TokenForPvpBattleResult", parent);
}
