/// <summary>A word that an alliance describes itself with.</summary>
public class AllianceLabelItemScript : Component
{
    public Image ground = null!;
    public Text caption = null!;

    ConfAllianceLabel label = null!;

    public void SetData(ConfAllianceLabel row)
    {
        label = row;
        caption.SetI18N(label.labelName);
    }

    /// <summary>
    /// Takes its colours from the row that SetData stored, so SetData has to run first. The first
    /// of each pair of colours is for a label that isn't selected, the second for a selected one.
    /// </summary>
    public void SetState(bool isSelected)
    {
        ground.Tint(isSelected ? label.bgColor2 : label.bgColor1);
        caption.Tint(isSelected ? label.fontColor2 : label.fontColor1);
        caption.OutlineColor = CommonUtil.GetColorFromHtml(isSelected ? label.fontSideColor2 : label.fontSideColor1);
    }
}
