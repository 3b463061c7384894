/// <summary>A fighter among all of the war, on the colour of their side.</summary>
public class AllianceWarMemberTopAttackItemScript : Component
{
    public RankingRow row = null!;
    public Image Image_Bg = null!;

    /// <param name="index">Their place, from 0.</param>
    public void SetData(int index, AllianceWarInfo war, WarMemberInfo member, Action callback)
    {
        row.Show(index + 1, member.Look, $"{(int)war.GetMemberPoint(member.Id)}", member.Id, callback);
        var isEnemy = member.AllianceCampType == CampType.Enemy;
        Image_Bg.SetSprite(IconType.Alliance, isEnemy ? "Ui_alliance war_frame_015" : "Ui_alliance war_frame_014");
    }
}
