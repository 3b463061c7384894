/// <summary>A fighter of either side with their defence.</summary>
[Orvex.HotfixAttribute]
public class WarMemberInfo(WarButtleInfo side)
{
    /// <summary>
    /// The name as last sent. It is kept even when Name shows the text for those who have left.
    /// </summary>
    string name = "";

    public long Id { get; private set; }
    public int IconId { get; private set; }
    public long AvatarInfo { get; private set; }
    public AllianceMemberType Type { get; private set; }
    public int Level { get; private set; }
    public int Trophies { get; private set; }
    public long JoinTime { get; private set; }
    public bool Online { get; private set; }
    public int Energy { get; private set; }

    /// <summary>They have left the alliance; their defenders stay.</summary>
    public bool LeaveLeague { get; private set; }
    public int TeamPower { get; private set; }

    /// <summary>What the defence is still worth, and what its fall adds.</summary>
    public float CurrentPoint { get; private set; }
    public float BonusPoint { get; private set; }
    public WarStatus Status { get; private set; }
    public long ResurgenceTime { get; private set; }

    /// <summary>Who has locked them or fights them.</summary>
    public long TargetId { get; private set; }

    /// <summary>By position, with null for a free one; empty without a team.</summary>
    public IReadOnlyList<WarHeroInfo?> WarHeroInfos { get; private set; } = [];

    public string Name => LeaveLeague ? TextOf("alliance_war_leave_name_txt") : name;

    public PlayerLook Look => new(Name, IconId, AvatarInfo, Trophies, Level) { Alliance = AllianceName };

    public bool IsMySelf => Id == PlayerModel.Instance.ID;

    /// <summary>
    /// False for a fighter without a team, since the empty list holds no null. It speaks of gaps in
    /// a team, not of a missing one.
    /// </summary>
    public bool IsHeroLack => WarHeroInfos.Contains(null);

    /// <summary>
    /// Free positions count as fallen, for null &gt; 0 is false. A fighter without a team is
    /// therefore dead too.
    /// </summary>
    public bool IsDeath => !WarHeroInfos.Any(static hero => hero?.CurHp > 0);

    /// <summary>
    /// The player counts as online whatever the record says, here and in OnlineDesc.
    /// </summary>
    public Sprite? OnlineSprite => CommonUtil.OnlineLamp(IsMySelf || Online);

    public string OnlineDesc => TextOf(IsMySelf || Online ? "alliance_war_player_online" : "alliance_war_player_offline");

    public string AllianceName => side.AllianceName;

    public Sprite? AllianceIconBgSprite => side.IconBgSprite;

    public Sprite? AllianceIconSprite => side.IconSprite;

    public CampType AllianceCampType => side.CampType;

    /// <summary>What the record leaves out stays as it is.</summary>
    public void SetWarHeroInfo(DWarGrid grid)
    {
        // Taken from each record without a check. The optional fields below are guarded by their
        // "Specified" flags, since an unsent one would otherwise overwrite the known value with
        // its default.
        Id = grid.humanId;
        name = grid.nameSpecified ? grid.name : name;
        IconId = grid.imageIdSpecified ? grid.imageId : IconId;
        Trophies = grid.medalSpecified ? grid.medal : Trophies;
        Type = grid.rankSpecified ? (AllianceMemberType)grid.rank : Type;
        Level = grid.levelSpecified ? grid.level : Level;
        JoinTime = grid.joinTimeSpecified ? grid.joinTime : JoinTime;
        AvatarInfo = grid.avatarInfoSpecified ? grid.avatarInfo : AvatarInfo;
        Online = grid.onlineSpecified ? grid.online : Online;
        // Only heroChange decides whether the team is replaced: without it the heroes and their
        // wounds stay, and with it an empty list removes the team. The filter drops entries
        // without a hero or with a position outside 1 to TeamData.Positions, because SetTeam uses
        // the position as an index unchecked.
        if (grid.heroChange)
            SetTeam(grid.heros.FindAll(static entry => entry.hero?.position is >= 1 and <= TeamData.Positions));
        CurrentPoint = grid.currentPointSpecified ? grid.currentPoint : CurrentPoint;
        BonusPoint = grid.bonusPointSpecified ? grid.bonusPoint : BonusPoint;
        Status = grid.statusSpecified ? (WarStatus)grid.status : Status;
        ResurgenceTime = grid.resurgenceTimeSpecified ? grid.resurgenceTime : ResurgenceTime;
        TargetId = grid.targetIdSpecified ? grid.targetId : TargetId;
        Energy = grid.energySpecified ? grid.energy : Energy;
        LeaveLeague = grid.leaveLeagueSpecified ? grid.leaveLeague : LeaveLeague;
    }

    void SetTeam(List<DWarGridHero> team)
    {
        // No entries give an empty list, any entry gives one of full length. A single hero at
        // position 3 lands in slots[2] and leaves null in the others, which is what IsHeroLack
        // looks for.
        var slots = new WarHeroInfo?[team.Count == 0 ? 0 : TeamData.Positions];
        foreach (var entry in team)
        {
            var hero = new WarHeroInfo();
            hero.SetWarHeroInfo(entry);
            slots[hero.Position - 1] = hero;
        }
        // A new list takes the place of the old one, so whoever still holds the earlier list goes
        // on seeing the earlier heroes.
        WarHeroInfos = slots;
        // Worked out from the same filtered entries, and only when the team changes. The hp beside
        // each entry's hero isn't handed over.
        TeamPower = MatchTeam.Power(team.ConvertAll(static entry => entry.hero));
    }
}
