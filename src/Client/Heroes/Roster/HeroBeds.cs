/// <summary>The question that offers more hero beds when all are taken.</summary>
public static class HeroBeds
{
    public static string Taken => TextOf("hero_full_desc_001", HeroModel.Instance.Length, PlayerModel.Instance.MaxHeroBagNum);

    /// <summary>The caller adds what the buttons do.</summary>
    public static Window_TokTwiceNotarizeScript.Param Offer(ConfHeroBag room) =>
        new()
        {
            TitleID = "hero_full_title_001",
            InfoID = Taken,
            NotarizeID = TextOf("hero_full_btn_002", room.heroExpanding),
            TokenIcon = "icon_resource_gem",
            TokenNum = room.costGem,
        };
}
