/// <summary>Name, stars and values of the card in the middle of the carousel, fully trained.</summary>
public class PrizeDetails : Component
{
    public Text NameTxt = null!;
    public StarRow StarObj = null!;
    public SceneObject Rect_Hero_Att = null!;
    public Text AtkTxt = null!;
    public Text DefTxt = null!;
    public Text HpTxt = null!;
    public TroopPropertyRect Rect_TroopProperty = null!;
    public ArtifactEvolveSkillItem1Script[] Skills = [];

    public void Show(SummonPrize prize)
    {
        ElementPart.Paint(SceneObject, prize.Relation);
        NameTxt.SetI18N(prize.NameKey);
        StarObj.Show(prize.Star);
        // Troops have a panel of their own, so exactly one of the two panels is visible.
        Rect_Hero_Att.SetActive(prize.Troop == null);
        Rect_TroopProperty.SceneObject.SetActive(prize.Troop != null);
        if (prize.Troop is { } troop)
            Rect_TroopProperty.Init(troop);
        // The highest title goes with the last entry of titleLv. An empty list gives level 0.
        if (prize.Hero is { } hero)
            ShowValues(hero, hero.maxTitle, hero.titleLv.LastOrDefault());
        // The formula takes levels gained and not the level itself, so a maximum of 30 is passed
        // as 29.
        if (prize.Artifact is { } artifact)
            ShowValues(artifact, artifact.maxLevel - 1);
        ShowSkills(prize);
    }

    void ShowValues(ConfHero hero, int rank, int level)
    {
        AtkTxt.Content = $"{BattleUtils.getBaseAtk(hero, rank, level)}";
        DefTxt.Content = $"{BattleUtils.getBaseDef(hero, rank, level)}";
        HpTxt.Content = $"{BattleUtils.getBaseHp(hero, rank, level)}";
    }

    void ShowValues(ConfArtifacts artifact, int levelsGained)
    {
        AtkTxt.Content = $"{BattleUtils.GetArtifactBaseAtk(artifact, levelsGained)}";
        DefTxt.Content = $"{BattleUtils.GetArtifactBaseDef(artifact, levelsGained)}";
        HpTxt.Content = $"{BattleUtils.GetArtifactBaseHp(artifact, levelsGained)}";
    }

    void ShowSkills(SummonPrize prize)
    {
        var row = prize.Artifact;
        // Unused skills are 0 and drop out, and the rest close up: 101, 0, 103, 0 fill the first
        // two places with 101 and 103.
        int[] ids = row == null ? [] : [.. new[] { row.skill1, row.skill2, row.skill3, row.skill4 }.Where(static id => id > 0)];
        ArtifactData? awake = null;
        if (row != null)
        {
            // The data is made up from the table for display, with the number of skill places as
            // its second argument. For heroes and troops it stays null.
            awake = new();
            awake.SetArtifactDataBySn(row.sn, Skills.Length);
        }
        // Each place is set even without a skill, where the id is 0, so nothing remains from the
        // card shown before.
        foreach (var (index, skill) in Skills.Index())
            skill.SetData(index + 1, awake, row, ids.ElementAtOrDefault(index));
    }
}
