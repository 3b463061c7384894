/// <summary>What a team's position shows: what one of the pickers chooses, or all of it in an editor.</summary>
public enum ShowHeroAndSoldierType
{
    ShowHero,
    ShowTroop,
    ShowArtifact,
    Both,
}
