/// <summary>One artifact: an owned one from the server's record, or one made from a table key.</summary>
public class ArtifactData
{
    /// <summary>The server's id; 0 for one made from a table key.</summary>
    public int Id;
    public int Sn;
    public int Level;
    public int Exp;
    public bool Locked;

    /// <summary>How often it has evolved.</summary>
    public int Rank;
    public bool IsNew;

    readonly List<int> m_SkillIds = [];

    public ConfArtifacts? ConfArtifacts { get; private set; }

    public ConfArtifactsUpLevel? ConfArtifactsUpLevel { get; private set; }

    /// <summary>The next step of its evolution.</summary>
    public ConfArtifactsEvolve? ConfArtifactsEvolve { get; private set; }

    public List<int> SkillIds => m_SkillIds;

    public string Name => ConfArtifacts == null ? "" : TextOf(ConfArtifacts.name);

    public int Power => ConfArtifacts is { } row ? ArtifactRules.Power(row, Level, Rank) : 0;

    public int Attack => ConfArtifacts is { } row ? row.atk + (int)(row.atkUpLv * LevelsGained(row)) : 0;

    public int Defence => ConfArtifacts is { } row ? row.defence + (int)(row.defUpLv * LevelsGained(row)) : 0;

    public int Hp => ConfArtifacts is { } row ? BattleUtils.GetArtifactBaseHp(row, LevelsGained(row)) : 0;

    // The pictures need the table's row.

    /// <summary>The large picture; it is loaded on the spot.</summary>
    public Sprite? IconSprite =>
        Texture2DToSprite(AssetManager.Instance.LoadOneAssetItem<Texture>(ConfArtifacts!.icon, AssetType.ArtifactSkeleton));

    public Sprite? ItemIconSprite => AssetManager.Instance.LoadSpriteItem(IconType.ArtifactIcon, ConfArtifacts!.itemIcon);

    public Sprite? SmallIconSprite => AssetManager.Instance.LoadSpriteItem(IconType.ArtifactIcon, ConfArtifacts!.smallIcon);

    public static Sprite? Texture2DToSprite(Texture? texture) => EngineUtil.Texture2DToSprite(texture);

    /// <summary>The lowest normal team that holds the artifact; one that is in none sorts last.</summary>
    public static int TeamSort(ArtifactData artifact) =>
        EditTeamNewModel.SortKey(EditTeamNewModel.Instance.GetArtifactInTeamList(artifact.Id, true));

    public void SetArtifactData(DEquipment equipment)
    {
        Id = equipment.id;
        Sn = equipment.confId;
        Level = equipment.level;
        Exp = equipment.exp;
        Locked = equipment.locked;
        Rank = equipment.rank;
        IsNew = equipment.isNew;
        SetConfData();
    }

    public void SetArtifactData(ArtifactData other)
    {
        Id = other.Id;
        Sn = other.Sn;
        Level = other.Level;
        Exp = other.Exp;
        Locked = other.Locked;
        Rank = other.Rank;
        IsNew = other.IsNew;
        SetConfData();
    }

    /// <summary>Makes one that the player needn't own.</summary>
    public void SetArtifactDataBySn(int sn, int level, int rank)
    {
        Id = 0;
        Sn = sn;
        Level = level;
        Exp = 0;
        Rank = rank;
        SetConfData();
    }

    /// <summary>Makes one at the level it starts with.</summary>
    public void SetArtifactDataBySn(int sn, int rank)
    {
        SetArtifactDataBySn(sn, 1, rank);
        if (ConfArtifacts != null)
            Level = ConfArtifacts.level;
    }

    int LevelsGained(ConfArtifacts row) => ArtifactRules.LevelsGained(row, Level);

    void SetConfData()
    {
        m_SkillIds.Clear();
        ConfArtifacts = ConfArtifacts.Get(Sn);
        if (ConfArtifacts is not { } row)
            return;
        ConfArtifactsUpLevel = ArtifactRules.LevelRow(row, Level);
        ConfArtifactsEvolve = ArtifactRules.EvolutionRow(row, Rank);
        m_SkillIds.AddRange(new[] { row.skill1, row.skill2, row.skill3, row.skill4 }.Where(skill => skill != 0));
    }
}
