/// <summary>A fighter of either side with his defence.</summary>
public class WarMemberInfo(WarButtleInfo side, long id)
{
    PlayerLook look = new("", 0, 0, 0);
    bool isOnline;
    bool hasLeft;

    public long Id => id;

    public WarButtleInfo Side => side;

    public AllianceMemberType Type { get; private set; }
    public long JoinTime { get; private set; }
    public int Energy { get; private set; }
    public int TeamPower { get; private set; }

    /// <summary>What his defence is still worth, and what its fall adds.</summary>
    public int CurrentPoint { get; private set; }
    public int BonusPoint { get; private set; }
    public WarStatus Status { get; private set; }
    public long ResurgenceTime { get; private set; }

    /// <summary>Who has locked him or fights him.</summary>
    public long TargetId { get; private set; }

    /// <summary>By position, with null for a free one; empty without a team.</summary>
    public IReadOnlyList<WarHeroInfo?> WarHeroInfos { get; private set; } = [];

    public PlayerLook Look => look with { Name = hasLeft ? TextOf("alliance_war_leave_name_txt") : look.Name, Alliance = side.Party.Name };

    /// <summary>As it may be shown.</summary>
    public string Name => PlayerText.Plain(Look.Name);

    public bool IsMySelf => Id == PlayerModel.Instance.ID;

    public bool IsOnline => IsMySelf || isOnline;

    public bool IsHeroLack => WarHeroInfos.Contains(null);

    public bool IsDeath => !WarHeroInfos.Any(static hero => hero?.CurHp > 0);

    /// <summary>Somebody other than the player is at him.</summary>
    public bool IsTaken => Status is WarStatus.InBattle or WarStatus.Locked && TargetId != PlayerModel.Instance.ID;

    /// <summary>What the record leaves out stays as it is.</summary>
    public void Apply(DWarGrid grid)
    {
        look = new(
            grid.nameSpecified ? grid.name : look.Name,
            grid.imageIdSpecified ? grid.imageId : look.ImageId,
            grid.avatarInfoSpecified ? grid.avatarInfo : look.AvatarInfo,
            grid.medalSpecified ? grid.medal : look.Medals,
            grid.levelSpecified ? grid.level : look.Level
        );
        Type = grid.rankSpecified ? (AllianceMemberType)grid.rank : Type;
        JoinTime = grid.joinTimeSpecified ? grid.joinTime : JoinTime;
        isOnline = grid.onlineSpecified ? grid.online : isOnline;
        hasLeft = grid.leaveLeagueSpecified ? grid.leaveLeague : hasLeft;
        CurrentPoint = grid.currentPointSpecified ? (int)grid.currentPoint : CurrentPoint;
        BonusPoint = grid.bonusPointSpecified ? (int)grid.bonusPoint : BonusPoint;
        Status = grid.statusSpecified ? (WarStatus)grid.status : Status;
        ResurgenceTime = grid.resurgenceTimeSpecified ? grid.resurgenceTime : ResurgenceTime;
        TargetId = grid.targetIdSpecified ? grid.targetId : TargetId;
        Energy = grid.energySpecified ? grid.energy : Energy;
        if (grid.heroChange)
            SetTeam(grid.heros.FindAll(static entry => entry.hero?.position is >= 1 and <= TeamData.Positions));
    }

    void SetTeam(List<DWarGridHero> team)
    {
        var slots = new WarHeroInfo?[team.Count == 0 ? 0 : TeamData.Positions];
        foreach (var entry in team)
            slots[entry.hero.position - 1] = WarHeroInfo.Of(entry);
        WarHeroInfos = slots;
        TeamPower = MatchTeam.Power(team.ConvertAll(static entry => entry.hero));
    }
}
