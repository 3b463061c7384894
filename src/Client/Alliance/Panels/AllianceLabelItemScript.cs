/// <summary>A word that an alliance describes itself with.</summary>
public class AllianceLabelItemScript : Component
{
    public Image ground = null!;
    public Text caption = null!;

    public void Show(ConfAllianceLabel label, bool isChosen)
    {
        ground.Tint(isChosen ? label.bgColor2 : label.bgColor1);
        caption.SetI18N(label.labelName);
        caption.Tint(isChosen ? label.fontColor2 : label.fontColor1);
        caption.OutlineColor = CommonUtil.GetColorFromHtml(isChosen ? label.fontSideColor2 : label.fontSideColor1);
    }
}
