/// <summary>The lines of a building's window: what a level holds and makes and, before an upgrade, what the next one adds.</summary>
public sealed class BuildingSheet
{
    /// <summary>
    /// From this level on, initOther shows the stronghold's closing text.
    /// </summary>
    const int TopStronghold = 20;
    const int RowsOfText = 2;
    const float RowHeight = 70;
    const float Border = 30;

    /// <summary>
    /// The well is the box that holds both the lines and the single text. Fit resizes it together
    /// with its parent.
    /// </summary>
    readonly Transform well;
    readonly Transform lines;
    readonly Text other;
    readonly ConfBuilding now;
    readonly ConfBuilding? next;
    readonly ConfBuildingClass kind;

    BuildingSheet(Transform well, ConfBuilding now, ConfBuilding? next)
    {
        this.well = well;
        lines = well.Bind<Transform>("Lines");
        other = well.Bind<Text>("Rect_Other/Text_Other");
        kind = ConfBuildingClass.Get(now.buildingClass)!;
        this.now = now;
        this.next = next;
    }

    /// <summary>
    /// The two label sets are picked by whether an upgrade is shown. The storage, output and
    /// watchtower lines read entries 0 and 1, so both sets need them for those kinds.
    /// </summary>
    string[] Labels => next == null ? kind.moreDesc : kind.upgradeDesc;

    /// <param name="next">Null to show the present level only.</param>
    public static void Show(Transform well, ConfBuilding now, ConfBuilding? next) => new BuildingSheet(well, now, next).Fill();

    void Fill()
    {
        // Old lines must be gone before new ones are added, because Fit takes its height from the
        // number of children.
        EngineUtil.ClearChildrenImmediate(lines);
        // Only initOther writes this text, so a sheet made of lines has to empty what an earlier
        // fill left.
        other.Content = "";
        // Each kind is filled in one of two ways: with lines under Lines, or with the one text in
        // other. Fit tells them apart by whether there are lines. A new kind needs a case here, or
        // it is only logged and its sheet stays empty.
        switch ((eBuildingType)now.buildingClass)
        {
            case eBuildingType.House or eBuildingType.FoodStorage or eBuildingType.IronStorage:
            case eBuildingType.AdvancedIronStorage or eBuildingType.AdvancedFoodStorage:
                initStorageTok();
                break;
            case eBuildingType.Farm or eBuildingType.Mine or eBuildingType.AdvancedMine or eBuildingType.AdvancedFarm:
                initMadeTok();
                break;
            case eBuildingType.Watchtower:
                initDoubleMadeTok();
                break;
            case eBuildingType.ArtifactFurnace:
                initArtifactFurnace();
                break;
            case eBuildingType.AdvancedHouse:
                initStorageAndOutput();
                break;
            case eBuildingType.Stronghold or eBuildingType.Forge or eBuildingType.TrainingCamp:
            case eBuildingType.Magic or eBuildingType.College or eBuildingType.HunterLodge:
                initOther();
                break;
            default:
                LogHub.Error($"未处理的类型 ---{now.buildingClass}");
                break;
        }
        Fit();
    }

    /// <summary>The panel around it shrinks with it.</summary>
    void Fit()
    {
        // The stronghold without a next level gets one row more, as the info window shows its
        // level limit below the text.
        var isLimited = next == null && now.buildingClass == (int)eBuildingType.Stronghold;
        var rows =
            lines.Children.Any() ? lines.Children.Count()
            : isLimited ? RowsOfText + 1
            : RowsOfText;
        // Three lines need 30 + 3 * 70 = 240, so a well of 400 gives a gain of -160. A plain text
        // needs 170, the limited stronghold 240. The gain is measured from the present size, so
        // filling again with as many rows gives 0 and changes nothing.
        var gain = new Vector2(0, Border + rows * RowHeight - well.Size.Y);
        well.Size += gain;
        // The parent takes the same difference, not the same size, which keeps the space around
        // the well.
        well.Parent!.Size += gain;
    }

    void initStorageTok() => Add(Labels[0], now.storedResource1Type, Value(static row => row.maxStoredResource1));

    void initMadeTok()
    {
        // Storage comes first, with label 0; the hourly output follows with label 1.
        initStorageTok();
        Add(Labels[1], now.storedResource1Type, Value(static row => row.resource1PerHour), isHourly: true);
    }

    void initDoubleMadeTok()
    {
        // A TokenForWatchtower line carries both resources but no gain, so two lines do for the
        // present level. With a next level each resource needs its own gain and thus its own line,
        // which makes four and a height of 310.
        if (next == null)
        {
            TokenForWatchtowerScript.GetTokenForWatchtowerItem(lines).InitUI(Labels[0], now, isShowSurface: false);
            TokenForWatchtowerScript.GetTokenForWatchtowerItem(lines).InitUI(Labels[1], now, isShowSurface: true);
            return;
        }
        Add(Labels[0], now.producesResource1, Value(static row => row.maxStoredResource1));
        Add(Labels[0], now.producesResource2, Value(static row => row.maxStoredResource2));
        var outposts = WatchtowerModel.Instance.CompleteOutpostsCount;
        // Both levels go through TowerOutput with the same number of outposts, so the gain is the
        // difference of the final outputs and not of the bare row values.
        Add(Labels[1], now.producesResource1, Value(row => HomeRules.TowerOutput(row.resource1PerHour, outposts)), isHourly: true);
        Add(Labels[1], now.producesResource2, Value(row => HomeRules.TowerOutput(row.resource2PerHour, outposts)), isHourly: true);
    }

    void initArtifactFurnace()
    {
        // The labels come from moreDesc with or without a next level. Rise leaves the gain out
        // when there is none: 12 and then 15 shows 12 with +3, while 12 and 12 shows just 12.
        TokenForFurnaceBuild1.GetTokenForFurnaceBuild1(lines).InitUI(kind.moreDesc[0], Rise(static row => row.maxMinWarParty));
        TokenForFurnaceBuild1.GetTokenForFurnaceBuild1(lines).InitUI(kind.moreDesc[1], Rise(static row => row.maxMinWarLevel));
        TokenForFurnaceBuild2
            .GetTokenForFurnaceBuild2(lines)
            .InitUI(kind.moreDesc[2], Rise(static row => row.maxStoredResource1), "icon_resource_ore");
    }

    void initStorageAndOutput()
    {
        Add(kind.moreDesc[0], now.storedResource1Type, Value(static row => row.maxStoredResource1));
        // Only the hourly line uses Rise. The two storage lines use Value, which shows a gain of
        // +0 as well.
        Add(kind.moreDesc[1], now.storedResource1Type, Rise(static row => row.resource2PerHour), isHourly: true);
        Add(kind.moreDesc[2], now.storedResource1Type, Value(static row => row.maxStoredResource2));
    }

    /// <summary>
    /// The order of the arms matters. A stronghold of level 20 or more takes the first text even if
    /// a next level is given; below that, the land text needs a next level that opens land.
    /// Whatever matches no arm falls to the first description.
    /// </summary>
    void initOther() =>
        other.SetI18N(
            (eBuildingType)now.buildingClass switch
            {
                eBuildingType.Stronghold when now.level >= TopStronghold => "building_more_desc_001_1",
                eBuildingType.Stronghold when next != null && HomeGridLockModel.Instance.OpensLand(next.level) =>
                    "building_more_stronghold_land",
                eBuildingType.College when next == null && ApplicationModel.Instance.Is_HeroDispatch_Open => kind.moreDesc[1],
                _ => kind.moreDesc[0],
            }
        );

    /// <summary>
    /// The value arrives as finished text, gain and colour included; the line itself only places
    /// it.
    /// </summary>
    void Add(string label, int resource, string value, bool isHourly = false) =>
        TokenForNorMalBuildScript.GetTokenForNorMalBuild(lines).SetInfoStr(label, resource, value, isHourly);

    /// <summary>With what the next level adds, also if that is nothing.</summary>
    string Value(Func<ConfBuilding, int> of) =>
        next == null
            ? NumHelper.ToNumberString(of(now))
            : $"{NumHelper.ToNumberString(of(now))} <color=#ADFF31>+{NumHelper.ToNumberString(of(next) - of(now))}</color>";

    /// <summary>With what the next level adds, if it adds something.</summary>
    string Rise(Func<ConfBuilding, int> of) => next != null && of(next) > of(now) ? Value(of) : NumHelper.ToNumberString(of(now));
}
