/// <summary>Put on the container of some actors, it replaces their speeds.</summary>
public class HomeRoleParam : Component
{
    public float birdMoveSpeed = 30;
    public float dragonMoveSpeed = 25;
    public float personMoveSpeed = 12;
}
