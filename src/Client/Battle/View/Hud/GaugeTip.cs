/// <summary>Explains a gauge or a badge of the battle, until the next tap.</summary>
public class GaugeTip : Component
{
    public Text AllianceBattleSliderTipText = null!;
    public Transform BuffList = null!;
    public TipBuffInfo BuffInfo = null!;

    public void Show(string text)
    {
        SetBuffListVisible();
        AllianceBattleSliderTipText.Content = text;
        SceneObject.SetActive(true);
    }

    public void AddLine(string icon, string text) => BuffInfo.CopyTo(BuffList).Show(IconType.Buff, icon, text);

    /// <summary>Takes the lines of the last tip away.</summary>
    void SetBuffListVisible() => EngineUtil.ClearChildrenImmediate(BuffList);
}
