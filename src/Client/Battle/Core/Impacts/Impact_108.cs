/// <summary>The taunt: while a fighter holds this buff, special skills meet nobody else of his side.</summary>
public class Impact_108 : ImpactFunBase<Impact_108>
{
    /// <summary>He taunts, and skills can reach him.</summary>
    public bool IsHaveTaunt(BattleHuman? h) => IsHaveTaunt2(h) && !h!.GetIsGhost_Skill_logic();

    /// <summary>He taunts, perhaps as a ghost.</summary>
    public bool IsHaveTaunt2(BattleHuman? h) => h?.GetBuffWithType(ImpactType.TAUNT_BUFF) != null;

    /// <summary>Whom a cast that is aimed at <paramref name="h"/> goes to; among several who taunt, a draw decides.</summary>
    public BattleHuman? GetSelectTarget(BattleHuman? h, bool mineIsEneny)
    {
        if (IsHaveTaunt(h))
            return h;

        var taunting = Sides.All(!mineIsEneny).Where(IsHaveTaunt).ToList();
        return taunting.Count > 1 ? BattleUtils.Pick(taunting, 0) : taunting.FirstOrDefault() ?? h;
    }

    public bool AnybodyTaunts(BattleHuman? aimedAt, bool mineIsEneny) => IsHaveTaunt2(aimedAt) || Sides.All(!mineIsEneny).Any(IsHaveTaunt2);

    /// <summary>Whether a taunt keeps a cast from one of its targets. Either way he gets a word for the cast's end.</summary>
    public bool Spares(BattleHuman h)
    {
        var isSpared = !IsHaveTaunt(h);
        h.SetImpact108Action(() => ShowWord(h, isSpared));
        return isSpared;
    }

    /// <summary>No other enemy's taunt keeps the player from choosing this one.</summary>
    public bool AllowsChoice(BattleEnemy h) => IsHaveTaunt(h) || !Sides.All(enemies: true).Any(IsHaveTaunt);

    /// <summary>As <see cref="AllowsChoice"/>, and a refusal shows who is in the way.</summary>
    public bool IsCanSelect(BattleEnemy h)
    {
        if (AllowsChoice(h))
            return true;

        foreach (var taunting in Sides.All(enemies: true).Where(IsHaveTaunt))
            ShowWord(taunting, isSpared: false);

        ShowWord(h, isSpared: true);
        return false;
    }

    static void ShowWord(BattleHuman h, bool isSpared)
    {
        if (isSpared)
            h.Show.Word(BattleConstants.BATTLE_TEXT_PROTECT, NumberSkin.Guarded);
        else
            h.Show.Word(BattleConstants.BATTLE_TEXT_TAUNT, NumberSkin.Taunt);
    }
}
