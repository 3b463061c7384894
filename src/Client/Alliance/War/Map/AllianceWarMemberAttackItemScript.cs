/// <summary>An attacker on the way over the bridge.</summary>
public class AllianceWarMemberAttackItemScript : Component
{
    public SceneObject Rect_Selsf = null!;
    public SceneObject Rect_Enemy = null!;
    public PlayerBadge badge = null!;
    public Text Text_Name = null!;

    public static AllianceWarMemberAttackItemScript GetAllianceWarMemberAttackItem(Transform parent) =>
        UITemplate.Add<AllianceWarMemberAttackItemScript>("Window_Alliance/AllianceWarMemberAttackItem", parent);

    /// <summary>
    /// Called before each flight, because tokens are used again for other attackers. CampType
    /// decides which of the two marks shows.
    /// </summary>
    public void SetData(WarButtleInfo side, WarMemberInfo attacker)
    {
        Rect_Selsf.SetActive(side.CampType == CampType.Own);
        Rect_Enemy.SetActive(side.CampType == CampType.Enemy);
        Text_Name.ShowName(attacker.Name);
        // The badge gets a copy with Level 0; the attacker's own Look stays unchanged.
        badge.Show(attacker.Look with { Level = 0 });
    }

    /// <summary>
    /// The path needs at least one point, its first being the start.
    /// </summary>
    public void BeganAttack(List<Vector3> path, float seconds, Action? arrived)
    {
        // Placed before it is shown, or a token used again would appear for a moment where its
        // last flight ended.
        Transform.LocalPosition = path[0];
        SceneObject.SetActive(true);
        Tween
            .Along(path, place => Transform.LocalPosition = place, seconds, this)
            .OnComplete(() =>
            {
                // Being inactive marks a token as free for the next flight, so it is hidden before
                // the callback runs.
                SceneObject.SetActive(false);
                arrived?.Invoke();
            });
    }

    /// <summary>A flight that is cut short doesn't arrive.</summary>
    public void Hide()
    {
        Tween.StopOf(this);
        SceneObject.SetActive(false);
    }
}
