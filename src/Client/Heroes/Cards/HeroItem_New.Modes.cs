/*
 * Decides, by the kind of list, which marks a hero card bears and what a tap on it does. IniUI
 * stores the kind, isListed and the callback, then hands the result of MarksOf to ShowMarks. A tap
 * reaches OnClickHero, which stops at a shown veil, save for a placed team hero, and otherwise
 * branches on the same kind. The choices themselves live outside the card, in static lists of the
 * level-up and break-up windows and in HeroModel, so other cards see them too.
 */
using static OpenHeroInfoType;

// What the card shows and does in each kind of list.
public partial class HeroItem_New
{
    /// <summary>
    /// The defaults hold only where the constructor runs. A plain default has HasDetails false, so
    /// an empty place, or a kind without a case in MarksOf, shows neither the details button nor
    /// the remove button.
    /// </summary>
    readonly record struct Marks(string? Veil, bool IsLit, bool HasDetails = true, bool HasRemove = false);

    protected override void OnCreate()
    {
        GameButton_HeroInfo.onEnableClick.Add(OnClickHero);
        GameButton_Question.onEnableClick.Add(ShowHeroInfo);
        GameButton_Down.onEnableClick.Add(DownTeam);
        Image_NoDataBtn.onEnableClick.Add(ClickNoData);
    }

    Marks MarksOf(HeroData hero, int limitStar, int specialAttackSn, HeroUseType useType)
    {
        var teams = EditTeamNewModel.Instance;
        var isPlaced = hero.ID == teams.OperateDataId;
        // The order of the cases counts: FromEditTeam without a guard takes only cards that have
        // their place. Evolution and level-up cards that aren't listed fall through to default.
        return openHeroInfoType switch
        {
            FormEvolution when isListed => new(HeroVeils.ForEvolution(hero, useType), HeroModel.Instance.IsSelectHero(hero.ID)),
            FromHeroLevelUp when isListed => new(HeroVeils.ForLevelUp(hero), Window_HeroLevelUpScript.ReturnHeroDatas.Exists(IsShown)),
            FromDispatch => new(HeroVeils.ForErrand(hero), DispatchModel.Instance.UIModel.HasSameHeroDisplay(hero)),
            FromHeroBreakUp => new(HeroVeils.ForBreakUp(hero), Window_HeroBreakUp.SelectHeroDatas.Contains(hero.ID)),
            FromEditTeam when isListed => new(isPlaced ? null : HeroVeils.ForTeam(hero, limitStar, specialAttackSn), isPlaced),
            FromEditTeam => new(null, isPlaced, HasDetails: teams.OperatePosition == 0, HasRemove: teams.OperatePosition != 0),
            _ => default,
        };
    }

    void ShowMarks(Marks marks)
    {
        Image_NoTouch.Show(marks.Veil);
        ShowEffect(marks.IsLit);
        GameButton_Question.SceneObject.SetActive(marks.HasDetails);
        GameButton_Down.SceneObject.SetActive(marks.HasRemove);
    }

    void OnClickHero()
    {
        // Who has a place in the team can always be exchanged.
        if (Image_NoTouch.IsShown && (isListed || openHeroInfoType != FromEditTeam))
        {
            Log.Info("#Error# Image_NoTouch.activeSelf = ture");
            return;
        }
        switch (openHeroInfoType)
        {
            case FromHeroList or FromEditTeam or FromDispatch:
                Report(HeroData);
                break;
            case FromRaids:
                ClickNoData();
                break;
            case FromHeroLevelUp when ClickAciton != null:
                ToggleForLevelUp();
                break;
            case FromHeroBreakUp:
                ToggleForBreakUp();
                break;
            case FormEvolution:
                ChooseForEvolution(HeroData!);
                break;
        }
    }

    void ToggleForLevelUp()
    {
        var chosen = Window_HeroLevelUpScript.ReturnHeroDatas;
        // Taking a card back is tried first, so it still works when the level or the number of
        // cards is at its limit.
        if (chosen.RemoveAll(IsShown) > 0)
            Toggled(false);
        else if (Window_HeroLevelUpScript.IsMax)
            Dialogs.Toast("UI_Window_HeroLevelUp_15");
        else if (chosen.Count >= LevelWalk.MostCards)
            Dialogs.Toast("select_hero_max_desc_001");
        else
        {
            chosen.Add(HeroData!);
            Toggled(true);
        }
    }

    void ToggleForBreakUp()
    {
        var wasChosen = Window_HeroBreakUp.SelectHeroDatas.Remove(ID);
        if (!wasChosen)
            Window_HeroBreakUp.SelectHeroDatas.Add(ID);
        Toggled(!wasChosen);
    }

    void ChooseForEvolution(HeroData hero)
    {
        if (ID == HeroModel.Instance.m_RemainOldHeroData?.ID || IsEvolutionFull(hero))
            return;
        // Only a hero of rank 2 or more who isn't lit yet needs the player's consent; a lit one is
        // being taken back.
        if (hero.Dhero.rank < 2 || Rect_Effect.ActiveSelf)
            Report(hero);
        else
            ShowEvolutionChoice(hero);
    }

    /// <summary>The evolution needs no more of this hero's kind; tells the player unless that is plain.</summary>
    bool IsEvolutionFull(HeroData hero)
    {
        var choice = HeroModel.Instance;
        var isDouble = choice.IsSameNameCard(hero);
        var isHelper = choice.IsAssistantCard(hero) && !isDouble;
        // Once IsItemUseEnough holds, only a helper not yet selected counts as added; before that,
        // any unlit card does. Taking a card back is therefore never refused.
        var isAdded = choice.IsItemUseEnough ? isHelper && !choice.IsSelectHero(ID) : !Rect_Effect.ActiveSelf;
        if (isAdded && choice.IsAllDataFull)
        {
            Dialogs.Toast("hero_evolve_select_notice_001");
            return true;
        }
        if (!isAdded || !choice.IsAssistantCardEnough)
            return false;
        // With assistants enough but items not, an unlit helper is refused silently if the main
        // cards are enough too. If they aren't, he is refused with the second notice, while a
        // double passes.
        if (!choice.IsItemUseEnough && choice.IsMainCardEnough)
            return isDouble || isHelper;
        if (isHelper)
            Dialogs.Toast("hero_evolve_select_notice_002");
        return isHelper;
    }

    void ShowEvolutionChoice(HeroData hero) =>
        Dialogs.Ask(
            "UI_Artifact_Panel_Evolve_btn",
            TextOf("UI_hero_evolve_tips_desc"),
            "level_up_high_rarity_btn_001",
            static () => { },
            "level_up_high_rarity_btn_002",
            () => Report(hero),
            buttons: OpenTwiceNotarizeType.TwoButton_Ok_Cancel
        );

    void ShowHeroInfo()
    {
        if (!GuideManager.Instance.IsGuide && HeroData != null)
            Window_HeroInfoScript.Open(HeroData, None);
    }

    void DownTeam()
    {
        if (openHeroInfoType == FromEditTeam)
            Report(null);
    }

    void ClickNoData()
    {
        // Image_NoDataBtn calls this in every kind of list, so the check keeps empty places
        // outside the arena from reacting.
        if (openHeroInfoType == FromRaids)
            EventHelper.Instance.Do(ClickNoDataAction);
    }

    void Toggled(bool isChosen)
    {
        ShowEffect(isChosen);
        Report(HeroData);
    }

    void Report(HeroData? hero) => EventHelper.Instance.Do(ClickAciton, hero);

    // The store makes a new record at every change.
    bool IsShown(HeroData hero) => hero.ID == ID;
}
