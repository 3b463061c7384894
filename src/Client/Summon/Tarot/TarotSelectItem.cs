/// <summary>A reward that can be picked.</summary>
public class TarotSelectItem : Component
{
    public TarotFace face = null!;
    public SceneObject selectedGo = null!;
    public GameButton selectButton = null!;
    public GameButton infoButton = null!;

    /// <summary>
    /// Handlers are added and not replaced, so call this once for each cell; after a second call
    /// one tap would pick and unpick. The mark is left to the group's ShowPicks.
    /// </summary>
    public void InitData(DActivityTarotRewardPoolItemConf reward, Action tapped)
    {
        SceneObject.Name = $"Reward{reward.sn}";
        face.Show(reward);
        selectButton.onEnableClick.Add(tapped);
        infoButton.onEnableClick.Add(face.awardItem.ShowItemTip);
    }

    public void SetSelect(bool isSelected) => selectedGo.SetActive(isSelected);
}
