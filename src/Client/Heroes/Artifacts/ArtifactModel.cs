using System.Globalization;

/// <summary>The player's artifacts by their id. Only the server's lists and updates change them.</summary>
public class ArtifactModel : Singleton<ArtifactModel>, IPlayerData
{
    /// <summary>Worse ones are never chosen for a team by themselves.</summary>
    const int BattleLowestStar = 3;

    readonly Dictionary<int, ArtifactData> m_ArtifactDataDict = [];

    /// <summary>The stronghold's level from which on heroes carry artifacts.</summary>
    public static int LevelNeeded => ConfConstants.Int("ARTIFACT_NEED_CASTLE_LEVEL", int.MaxValue);

    public bool IsOpen => HomeModel.Instance.StrongholdLevel >= LevelNeeded;

    public bool HasArtifactFurnace => HomeModel.Instance.GetMaxLevelBuilding(eBuildingType.ArtifactFurnace) != null;

    /// <summary>The server has switched artifacts off.</summary>
    public bool IsArtifactSwitch => ApplicationModel.Instance.GetSwitch(SwitchConstants.EQUIPMENT_SPECIAL_CONTROL) == "1";

    /// <summary>Whether the game has artifacts at all.</summary>
    public bool CheckArtifactOpen() => ConfConstants.Get("SWITCH_OF_ARTIFACT") is not { } row || row.value == "1";

    /// <summary>Tells the player when the server has switched artifacts off.</summary>
    public bool IsArtifactClose()
    {
        if (IsArtifactSwitch)
            TipManager.Dialog(
                "Function_close_title",
                "Function_close_text_tips",
                "UI_Window_HeroLevelUpResult_04",
                TipManager.HideDialog,
                true
            );
        return IsArtifactSwitch;
    }

    public List<ArtifactData> GetArtifactDatas() => [.. m_ArtifactDataDict.Values];

    /// <summary>All but one.</summary>
    public List<ArtifactData> GetArtifactDatas(int removeId) => GetArtifactDatas().FindAll(artifact => artifact.Id != removeId);

    public ArtifactData? GetArtifactData(int id) => m_ArtifactDataDict.GetValueOrDefault(id);

    /// <summary>What a hero of that element may carry, whatever its star.</summary>
    public List<ArtifactData> GetSameRelationArtifact(int relation) =>
        GetArtifactDatas().FindAll(artifact => artifact.ConfArtifacts is { use: not 0 } row && row.relation == relation);

    /// <summary>The best artifact for a hero that the team doesn't use yet, or 0.</summary>
    public int GetTeamArtifactId(Dictionary<int, int> teamArtifacts, int relation, int heroStar) =>
        !IsOpen
            ? 0
            : GetSameRelationArtifact(relation)
                .Where(artifact =>
                    artifact.ConfArtifacts!.star >= BattleLowestStar
                    && artifact.ConfArtifacts.star <= heroStar
                    && !teamArtifacts.ContainsValue(artifact.Id)
                )
                .OrderByDescending(artifact => artifact.Power)
                .ThenByDescending(artifact => artifact.ConfArtifacts!.star)
                .ThenByDescending(artifact => artifact.Level)
                .ThenBy(artifact => artifact.ConfArtifacts!.sn)
                .FirstOrDefault()
                ?.Id
                ?? 0;

    public void ClearNewState()
    {
        foreach (var artifact in m_ArtifactDataDict.Values)
            artifact.IsNew = false;
    }

    /// <summary>The light behind a large picture of an artifact.</summary>
    public string GetEffectName(int relation) => $"hero_effect_bg_light_{Elements.ColourOf(relation)}_artifact";

    /// <summary>The light behind an artifact's card.</summary>
    public string GetCardEffectName(int relation) => $"hero_effect_bg_light_{Elements.ColourOf(relation)}_card_artifact";

    public void OnSCEquipmentInit(SCEquipmentInit? message)
    {
        m_ArtifactDataDict.Clear();
        message?.equipments.ForEach(SetArtifactData);
    }

    public void OnSCEquipmentUpdate(SCEquipmentUpdate? message)
    {
        if (message == null)
            return;
        message.add.ForEach(SetArtifactData);
        message.mod.ForEach(SetArtifactData);
        message.del.ForEach(RemoveArtifactData);
        NotificationManager.Instance.Notify(ApplicationCMD.SCEquipmentUpdate, message);
    }

    public void OnSCEquipmentLevelUp(SCEquipmentLevelUp? message) => PassOn(ApplicationCMD.SCEquipmentLevelUp, message, message?.result);

    public void OnSCEquipmentUpgrade(SCEquipmentUpgrade? message) => PassOn(ApplicationCMD.SCEquipmentUpgrade, message, message?.result);

    public void OnSCEquipmentLock(SCEquipmentLock? message) => PassOn(ApplicationCMD.SCEquipmentLock, message, message?.result);

    /// <summary>Windows that hold the record see the change.</summary>
    public void SetArtifactData(DEquipment? equipment)
    {
        if (equipment == null)
            return;
        if (!m_ArtifactDataDict.TryGetValue(equipment.id, out var artifact))
            m_ArtifactDataDict[equipment.id] = artifact = new ArtifactData();
        artifact.SetArtifactData(equipment);
    }

    public void RemoveArtifactData(int id) => m_ArtifactDataDict.Remove(id);

    static void PassOn(string name, object? answer, bool? isGranted)
    {
        if (isGranted == true)
            NotificationManager.Instance.Notify(name, answer);
        else if (isGranted == false)
            Dialogs.Refused();
    }

    void IPlayerData.ClearData() => m_ArtifactDataDict.Clear();
}
