/// <summary>The larger cell of the window in which a reward is claimed.</summary>
public class ItemBoxForMission : AwardForMission
{
    public static ItemBoxForMission GetItemBoxForMission(Transform list) =>
        UITemplate.Add<ItemBoxForMission>(GameUINames.ItemBoxForMission, list);

    protected override string Times(int count) => $"x{count}";
}
