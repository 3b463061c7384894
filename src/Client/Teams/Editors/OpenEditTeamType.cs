/// <summary>What the team editor is opened for.</summary>
public enum OpenEditTeamType
{
    FromBattleBefore,
    FromHeroList,
    FromBag,
    FromBattleResult,

    /// <summary>The team that defends the player's home.</summary>
    FromRaids,
    FromRaidsReadyToBattle,
    FromAllianceTitan,
    FromQuestInfo,
    FromNewbieQuest,
}
