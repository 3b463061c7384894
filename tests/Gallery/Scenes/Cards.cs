/*
 * Lays out hero, troop and artifact cards on one sheet, each in a mode that one of the game's
 * windows uses. Build opens the stage and loads SampleRoster first, because the cards take their
 * data from the models it fills. The Show methods set the shared state that a mode depends on,
 * then place each card with Put and initialise it. Heroes come first, and the colour setting they
 * change at the end stays on for the rest.
 */
using System.Numerics;
using Orvex.Engine;
using static OpenHeroInfoType;

namespace Kettlehelm.Gallery;

/// <summary>The cards of heroes, troops and artifacts in all their modes.</summary>
sealed class Cards : GalleryScene
{
    /// <summary>
    /// Set by Build before any of the Show methods, which use it as the parent of their cards.
    /// </summary>
    Transform sheet = null!;

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        SampleRoster.Load();
        var ground = Add<Image>(canvas, 540, 960, 1080, 1920);
        ground.Color = Color.Parse("#2B234C");
        sheet = ground.Transform;
        ShowHeroes(HeroModel.Instance.GetAllValues());
        ShowTroops(TroopModel.Instance.GetAllValues());
        ShowArtifacts(ArtifactModel.Instance.GetArtifactDatas());
    }

    void ShowHeroes(HeroData[] heroes)
    {
        // The level-up modes are shown for a hero in this list, heroes[5], and for one who is not,
        // heroes[2]. The list has to be filled before the cards are initialised.
        Window_HeroLevelUpScript.ReturnHeroDatas.Add(heroes[5]);
        EditTeamNewModel.Instance.OperatePosition = 1;
        (HeroData? Hero, OpenHeroInfoType Mode, bool IsListed)[] modes =
        [
            (heroes[3], FromHeroList, true),
            (heroes[6], FromHeroList, true),
            (null, FromHeroList, true),
            (heroes[5], FromHeroLevelUp, true),
            (heroes[2], FromHeroLevelUp, true),
            (heroes.First(static hero => hero.IsExpCard), FromHeroLevelUp, true),
            (heroes[4], FromEditTeam, true),
            (heroes[8], FromEditTeam, false),
            (heroes[10], FromHeroBreakUp, true),
            (heroes[11], FromDispatch, false),
            (heroes[12], FormEvolution, true),
            (heroes[13], FromRaids, false),
            (heroes[14], FromChangeTroopTwice, false),
            (heroes[15], None, false),
        ];
        // Five cards a row, 330 units apart: index 7 lands in column 2 at y 340. The null entry is
        // passed on as a card without a hero.
        foreach (var (index, (hero, mode, isListed)) in modes.Index())
            Put(HeroItem_New.GetHeroItem(sheet), index % 5, 10 + index / 5 * 330).IniUI(hero, mode, isListed, limitStar: 4);
        PlayerModel.Instance.ColorBlindnessSetting = true;
        // Takes the place after the fourteen modes, the last column of the third row.
        Put(HeroItem_New.GetHeroItem(sheet), 4, 670).IniUI(heroes[16], None, false);
    }

    void ShowTroops(TroopData[] troops)
    {
        // Of the three level-up cards below, the middle one belongs to a troop in this list.
        Window_TroopLevelUpScript.ReturnTroopDatas.Add(troops[1]);
        for (var i = 0; i < 3; i++)
            Put(TroopsItem_New.GetTroopsItem(sheet), i, 1000).InitUI(troops[i], OpenTroopItemType.FromTroopLevelUp, true);
        Put(TroopsItem_New.GetTroopsItem(sheet), 3, 1000).InitUI(troops[3], OpenTroopItemType.FromTroopsList, true);
        Put(TroopsItem_New.GetTroopsItem(sheet), 4, 1000).InitUI(troops[^1], OpenTroopItemType.FromEditTeam, true, limitStar: 2);
        Put(TroopsItemForBagScript.GetTroopsItemForBag(sheet), 0, 1580).InitUI(troops[^1]);
        Put(TroopBuffScript.GetBuffItem(sheet), 0, 1850).Show(TroopBonus.All[0], 13, 3, false);
    }

    void ShowArtifacts(List<ArtifactData> artifacts)
    {
        Put(ArtifactItem1Script.GetArtifactItem2(sheet), 0, 1250).SetData(artifacts[3], true);
        Put(ArtifactItem1Script.GetArtifactItem2(sheet), 1, 1250).SetData(artifacts.MaxBy(static artifact => artifact.Power), true);
        Put(ArtifactItem2Script.GetArtifactItem2(sheet), 2, 1250).SetData(artifacts[2], ArtifactState.AS_LevelUp, false, true, 0, null);
        Put(ArtifactItem2Script.GetArtifactItem2(sheet), 3, 1250).SetData(artifacts[4], ArtifactState.AS_Evolve, false, true, 0, null);
        var chosen = Put(ArtifactItem2Script.GetArtifactItem2(sheet), 4, 1250);
        chosen.SetData(artifacts[^1], ArtifactState.AS_LevelUp, false, true, 0, null);
        chosen.SetLightActive(true);
        // Half columns are allowed, as Put takes a float: 2.5 gives x 545.
        Put(ArtifactItemForBagScript.GetArtifactItemForBag(sheet), 2.5f, 1580).SetData(artifacts[1], null);
        Put(ArtifactPropertyItemScript.GetArtifactPropertyItem(sheet), 2.5f, 1850).SetData("icon_Troop_health", 120, 0, true, false);
        ShowHalfWhite(Add<Image>(sheet, 990, 1875, 80, 80), artifacts[3]);
    }

    /// <summary>
    /// Shows the icon with its fill stopped halfway. The control gets its image and a player with
    /// an empty clip first, because PlayAnimation is called with that clip's name; the phase is set
    /// last.
    /// </summary>
    static void ShowHalfWhite(Image picture, ArtifactData artifact)
    {
        picture.Sprite = artifact.SmallIconSprite;
        var control = picture.SceneObject.AddComponent<ArtifactColorControl>();
        control.TroopImage = picture;
        control.anim = picture.SceneObject.AddComponent<ClipPlayer>();
        control.anim.Clips.Add(new("still", 1, true, [], []));
        control.PlayAnimation("still", null);
        control.ColorFillPhase = 0.5f;
    }

    static T Put<T>(T card, float column, float y)
        where T : Component
    {
        // Anchors and pivot all sit at the upper left corner, so column and y count from there,
        // and y is negated to run downwards. Column 2 starts at 30 + 2 * 206 = 442.
        card.Transform.AnchorMin = card.Transform.AnchorMax = card.Transform.Pivot = Vector2.UnitY;
        card.Transform.AnchoredPosition = new(30 + column * 206, -y);
        return card;
    }
}
