/// <summary>The kinds of assets. Each has a folder of its own.</summary>
public enum AssetType
{
    /// <summary>What is needed before anything else.</summary>
    [AssetTypeInfo("GameAssets/FirstLoad/{0}", "")]
    FirstLoad = 0,

    /// <summary>
    /// AssetPathManager reads these attributes by reflection; a value without one gets no path, and
    /// asking for its path throws. Here the name "Hero" gives
    /// "assets/gameassets/exceldata/hero.bytes" from GetAssetRelativePath.
    /// </summary>
    [AssetTypeInfo("GameAssets/ExcelData/{0}", ".bytes")]
    ExcelDataBytesFile = 1,

    [AssetTypeInfo("GameAssets/IconObjectDictionary/{0}", ".prefab")]
    IconObjectDictionary = 2,

    [AssetTypeInfo("GameAssets/HeroPic/{0}", ".png")]
    HeroPic = 3,

    [AssetTypeInfo("GameAssets/MonsterPic/{0}", ".png")]
    MonsterPic = 4,

    [AssetTypeInfo("GameAssets/SummonAddPic/{0}", ".png")]
    SummonAddPic = 5,

    /// <summary>
    /// The folder comes from the attribute, not from the value's name, so renaming the value moves
    /// no files.
    /// </summary>
    [AssetTypeInfo("GameAssets/ArtifactFigure/{0}", ".png")]
    ArtifactSkeleton = 6,

    /// <summary>Templates of windows and their parts.</summary>
    [AssetTypeInfo("GameAssets/GameUIPrefab/{0}", ".prefab")]
    GameUI = 7,

    [AssetTypeInfo("GameAssets/BattleScreen/{0}", ".png")]
    BattleScreen = 8,

    [AssetTypeInfo("GameAssets/EffectForBattle/{0}", ".prefab")]
    ParticleForBattle = 9,

    [AssetTypeInfo("GameAssets/EffectForUI/{0}", ".prefab")]
    ParticleForUI = 10,

    [AssetTypeInfo("GameAssets/Skeleton/{0}", ".prefab")]
    Skeleton = 11,

    [AssetTypeInfo("GameAssets/Music/{0}", ".ogg")]
    Music = 12,

    /// <summary>
    /// Shares its extension with Music; only the folder keeps a sound and a piece of music of the
    /// same name apart.
    /// </summary>
    [AssetTypeInfo("GameAssets/Sound/{0}", ".ogg")]
    Sound = 13,
}
