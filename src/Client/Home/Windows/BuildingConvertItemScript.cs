/// <summary>Something that the building can become.</summary>
public class BuildingConvertItemScript : BuildingListItem
{
    /// <summary>Marks a building of the second rank.</summary>
    public SceneObject Image_BuildFrame = null!;
    public Text Text_Level = null!;

    HomeBuildingData m_BuildingData = null!;
    ConvertBuilding m_ConvertBuilding;

    public static BuildingConvertItemScript GetBuildingConvertItem(Transform list) =>
        UITemplate.Add<BuildingConvertItemScript>("Window_Building/BuildingConvertItem", list);

    public void InitUI(HomeBuildingData building, ConvertBuilding choice)
    {
        // The row keeps both values, as LockedBy, Warning and the click read them later. A further
        // call with another choice replaces them.
        m_BuildingData = building;
        m_ConvertBuilding = choice;
        var target = choice.buildingConfig!;
        // Show must come before the price: it switches Rect_BuildTok by the lock alone, and the
        // branch at the end may then hide it for want of a price. LockedBy needs m_BuildingData,
        // which is set above.
        Show(target, choice.confConvertBuilding is { } rule ? LockedBy(rule) : null);
        Image_BuildFrame.SetActive(ConfBuildingClass.Get(target.buildingClass)?.buildingRank == 2);
        // A level appears only for a choice that has a backup building above level 0. Otherwise
        // the text is emptied, so that a reused row doesn't keep an earlier level.
        Text_Level.Content = choice.backUpBuildingData is { level: > 0 } backup
            ? TextOf("building_more_panel_title_001", backup.level)
            : "";
        if (choice.Price is { } price && ConfGameResource.Get(price.Resource) != null)
            ShowPrice(price.Resource, price.Cost, price.Seconds);
        else
            Rect_BuildTok.SetActive(false);
    }

    protected override void onhandleClick()
    {
        // These locals hold the building and the choice of this click. The question may be
        // answered after InitUI has given the row another entry, and Convert must still act on
        // what the player chose.
        var building = m_BuildingData;
        var choice = m_ConvertBuilding;
        // Without a warning the conversion is sent at once. With one, the same Convert is handed
        // to the dialog as YesAc and runs only on consent.
        if (Warning() is not { } warning)
        {
            Convert();
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_RedTwiceNotarize,
            new Window_RedTwiceNotarizeScript.Param
            {
                TitleID = TextOf("building_convert_panel_title"),
                InfoID = warning,
                YesID = TextOf("block_player_panel_btn_002"),
                NoID = TextOf("block_player_panel_btn_001"),
                YesAc = Convert,
            }
        );

        void Convert() => HomeModel.Instance.CSConvertBuilding(building.buildingId, choice);
    }

    string? LockedBy(ConfConvertBuilding rule)
    {
        // The building's own level is checked first, so only this reason shows when both levels
        // are too low. At level 8 with 10 needed, the text names 10; from level 10 on, the
        // stronghold decides.
        if (m_BuildingData.level < rule.convertNeedLevel)
            return TextOf("building_upgrade_convert_desc_001", rule.convertNeedLevel);
        return HomeModel.Instance.StrongholdLevel < rule.showNeedCastlLevel
            ? TextOf("building_upgrade_convert_desc_002", rule.showNeedCastlLevel)
            : null;
    }

    /// <summary>Null unless the player will have less room afterwards.</summary>
    string? Warning()
    {
        // A new building begins at the level that follows its site.
        var target = m_ConvertBuilding.backUpBuildingData?.config ?? ConfBuilding.Get(m_ConvertBuilding.buildingConfig!.nextLevelSn);
        // Equal room counts as enough: from 5000 to 5000 asks nothing, from 5000 to 3000 goes on
        // to the warning. If either row is missing, the comparison is false and the resource below
        // decides.
        if (target?.maxStoredResource1 >= m_BuildingData.config?.maxStoredResource1)
            return null;
        // The text follows what the present building keeps. A building that keeps none of these
        // three gives null and is converted without a question.
        return HomeRules.KeptIn(m_BuildingData.buildingType) switch
        {
            GameResourceID.FOOD => TextOf("convert_resource_food_error"),
            GameResourceID.IRON => TextOf("convert_resource_iron_error"),
            GameResourceID.HUMAN => TextOf("convert_resource_human_error"),
            _ => null,
        };
    }
}
