// How a level of the race and a floor of the tower start.
public partial class BattleServerModel
{
    public void SCMonthBattle(SCMonthBattle reply) => StartEventLevel(BattleType.QUEST_MONTH_RACE, reply, ApplicationCMD.BATTLE_READY);

    public void SCBabylonTowerBattle(SCBabelBattleStart reply) =>
        StartEventLevel(
            BattleType.QUEST_BABYLONTOWER,
            reply,
            ApplicationCMD.QUEST_BATTLE,
            blessings: BabylonTowerModel.Instance.GetZhufuSkill()
        );
}
