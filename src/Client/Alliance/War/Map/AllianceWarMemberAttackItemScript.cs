/// <summary>An attacker on his way over the bridge.</summary>
public class AllianceWarMemberAttackItemScript : Component
{
    public PlayerBadge badge = null!;
    public Text Text_Name = null!;
    public Image ring = null!;

    public void Fly(WarMemberInfo attacker, Vector3[] path, float seconds, Action? arrived)
    {
        badge.Show(attacker.Look);
        Text_Name.Content = attacker.Name;
        ring.Tint(attacker.Side.CampType == CampType.Own ? "#4FB8E8" : "#F65356");
        Transform.LocalPosition = path[0];
        SceneObject.SetActive(true);
        Tween
            .Along(path, place => Transform.LocalPosition = place, seconds, this)
            .OnComplete(() =>
            {
                SceneObject.SetActive(false);
                arrived?.Invoke();
            });
    }

    public void Land()
    {
        Tween.StopOf(this);
        SceneObject.SetActive(false);
    }
}
