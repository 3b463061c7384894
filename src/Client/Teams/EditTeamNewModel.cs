/// <summary>The player's teams.</summary>
public partial class EditTeamNewModel : Singleton<EditTeamNewModel>
{
    private int defendTeamId;

    /// <summary>The team that defends the player; the first one as long as none was chosen.</summary>
    public int DefendTeamId
    {
        get => defendTeamId > 0 ? defendTeamId : defendTeamId = 1;
        set => defendTeamId = value;
    }
}
