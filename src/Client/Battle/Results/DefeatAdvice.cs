/// <summary>Tells a beaten player what would have helped him most.</summary>
public class DefeatAdvice : Component
{
    public Text Words = null!;
    public SceneObject Sign = null!;

    /// <summary>Takes the sign's place when the advice is a colour.</summary>
    public SceneObject Element = null!;

    /// <summary>How often a hero has cast in the whole battle.</summary>
    static int Casts =>
        BattleServerModel.Instance.dBattleResult?.waves.Sum(static wave =>
            wave.events.Count(static input => input.eventType == BattleEventType.Skill_New)
        )
        ?? 0;

    /// <summary>Who has won needs none, and who has fled knows why he lost.</summary>
    public void ShowAfter(bool isWin)
    {
        var isBeaten = !isWin && !BattleManager.Instance.isFledBattle;
        SceneObject.SetActive(isBeaten);
        if (isBeaten)
            Show();
    }

    void Show()
    {
        var heroes = BattleManager.Instance.battleInfo?.heros.OfType<BattleHeroData>().ToList() ?? [];
        var colour = 0;
        if (heroes.Find(static hero => hero.confHero.exp == 1) is { } partner)
            Words.SetI18N("defeat_advice_partner", TextOf(partner.confHero.name));
        else if (EditTeamNewModel.Instance.HasRoom(BattleServerModel.Instance.curBattleTeamId))
            Words.SetI18N("defeat_advice_room");
        else if (heroes.Count(static hero => hero.isFullPower()) > Casts)
            Words.SetI18N("defeat_advice_skills");
        else if ((colour = MissingColour(heroes)) > 0)
            Words.SetI18N("defeat_advice_colour");
        else
            Words.SetI18N("defeat_advice_grow");

        Sign.SetActive(colour == 0);
        Element.SetActive(colour > 0);
        ElementPart.Paint(Element, colour);
    }

    /// <summary>The colour that beats most of the enemies left, if no hero has it; else 0.</summary>
    static int MissingColour(List<BattleHeroData> heroes)
    {
        var foes = BattleManager.Instance.battleInfo?.getAliveEnemies().CountBy(static foe => foe.relation).ToList() ?? [];
        if (foes.Count == 0)
            return 0;
        var theirs = foes.MaxBy(static colour => colour.Value).Key;
        var strong = ConfRelation.array.FirstOrDefault(row => row.relationData.ElementAtOrDefault(theirs - 1) > 0)?.sn ?? 0;
        return heroes.Exists(hero => hero.relation == strong) ? 0 : strong;
    }
}
