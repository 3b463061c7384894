/// <summary>The sign over an area that a battle can free.</summary>
public class HomeZombieSign
{
    public readonly int mAreaId;

    readonly SceneObject zombieGo;

    public HomeZombieSign(Transform container, int areaId, int[] pos, string name = "HomeZombieSign_Area_")
    {
        mAreaId = areaId;
        var sign = UITemplate.Add<HomeZombieSignComponent>("Home/HomeZombieSign", container);
        sign.SetData(areaId);
        sign.Transform.LocalPosition = new(pos[0], pos[1], 0);
        zombieGo = sign.SceneObject;
        zombieGo.Name = name + areaId;
    }

    public void Dispose() => EngineObject.DestroyNow(zombieGo);
}

/// <summary>The sign of a group of heroes. It leads into the battle of the area that has the group's number.</summary>
public class HomeRoleSign(Transform container, int groupId, int[] pos) : HomeZombieSign(container, groupId, pos, "HomeRole_SignGroup_");
