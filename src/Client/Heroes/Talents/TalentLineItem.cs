/// <summary>The way from a talent's cell up to one before it: closed, open or taken.</summary>
public class TalentLineItem : Component
{
    const float Slant = 45;

    public Image lineImage = null!;

    /// <summary>The glow of a way that was taken.</summary>
    public SceneObject lineBgGo = null!;

    bool isStraight;

    public static TalentLineItem GetItem(Transform parent) => UITemplate.Add<TalentLineItem>("Window_Talent/TalentLineItem", parent);

    /// <param name="side">Where the cell above lies: -1 to the left, 1 to the right.</param>
    public void SetData(Vector2 cellAt, int side)
    {
        isStraight = side == 0;
        Transform.AnchoredPosition = cellAt;
        Transform.LocalAngles = new(0, 0, -Slant * side);
    }

    public void SetLineState(bool isActive, bool mutexIsActive, bool preIsActive)
    {
        lineBgGo.SetActive(isActive && preIsActive);
        if (isActive && preIsActive)
            lineImage.SetSprite(IconType.Talent, "Ui_Talent_frame_006");
        else if (preIsActive && !mutexIsActive)
            lineImage.SetSprite(IconType.Talent, "Ui_Talent_frame_005");
        else
            lineImage.SetSprite(IconType.Talent, isStraight ? "Ui_Talent_frame_003" : "Ui_Talent_frame_004");
    }
}
