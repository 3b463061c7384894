/// <summary>A level of the beginners' quests, which the player has once.</summary>
public sealed class BeginnerBattle : EventBattle
{
    public override int Type => BattleType.NEWBIE_BATTLE;

    public override bool CountsWaves => false;

    public override string PriceOfFlight => TextOf("battle_exit_free");

    public override LevelSkills SkillsOf(int levelId) =>
        ConfActiveInfo.Get(levelId) is { } level ? new(level.battleSkill, level.battleSkill2, level.manaMax) : default;

    protected override int EventIdOf(int activitySn) => Quests.NewbieQuestId;
}
