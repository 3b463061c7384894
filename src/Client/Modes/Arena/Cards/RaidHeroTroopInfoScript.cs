/// <summary>A hero of another player's team, with the troop and the artifact that he carries below him.</summary>
public class RaidHeroTroopInfoScript : Component
{
    public RaidsHeroItemInfoScript HeroItem = null!;
    public EditTeamTroopsItem TroopsItem = null!;
    public EditTeamArtifactItem ArtifactItem = null!;

    public static RaidHeroTroopInfoScript GetListItemBox(Transform parent) =>
        UITemplate.Add<RaidHeroTroopInfoScript>("Window_Raids/PlayerInfoHeroTroopItem", parent);

    public void InitUi(HeroData? hero)
    {
        HeroItem.IniUI(hero, OpenHeroInfoType.FromRaidsPlayerInfo, OpenHeroInfoFrom.Other);
        // A troop without its ConfTroops counts as none, as does an empty place; the item is then
        // hidden and not filled.
        var troop = hero?.carryTroop is { ConfTroops: not null } carried ? carried : null;
        TroopsItem.SceneObject.SetActive(troop != null);
        if (troop != null)
            TroopsItem.InitUI(troop, OpenTroopItemType.None);
        ArtifactItem.SetData(hero?.carryArtifact, ArtifactState.AS_ShowEmpty);
        // A hero without an artifact keeps this item, in its empty look. It is hidden only for an
        // empty place or while artifacts aren't open.
        ArtifactItem.SceneObject.SetActive(hero != null && ArtifactModel.Instance.CheckArtifactOpen());
    }
}
