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

    /// <summary>Somebody of the opposing side who taunts, perhaps as a ghost; else <paramref name="h"/>. Nothing is drawn.</summary>
    public BattleHuman? GetHaveTauntTarget(BattleHuman? h, bool mineIsEneny) =>
        IsHaveTaunt2(h) ? h : Sides.All(!mineIsEneny).FirstOrDefault(IsHaveTaunt2) ?? h;

    /// <summary>At the cast's end he is shown to have drawn it upon himself.</summary>
    public void SetTauntAction(BattleHuman h) => h.SetImpact108Action(() => ShowWord(h, isSpared: false));

    /// <summary>At the cast's end he is shown to have been spared.</summary>
    public void SetProtectAction(BattleHuman h) => h.SetImpact108Action(() => ShowWord(h, isSpared: true));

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
            h.Show.Word(BattleConstants.BATTLE_TEXT_PROTECT, DamageUI.xueliangrSkin);
        else
            h.Show.Word(BattleConstants.BATTLE_TEXT_TAUNT, DamageUI.ReadSkin);
    }
}
