using Orvex.Net;

/// <summary>One cell of a talent tree for one hero: the way to learn it.</summary>
public class TalentLesson(HeroData hero, ConfTalentGrid cell)
{
    const int FoodSn = 2;
    const int IronSn = 3;

    // What gems are to pay for.
    const int FoodAndIron = 13;
    const int FoodOrIron = 14;

    /// <summary>Asks the server to teach the talent, or tells the player what is missing.</summary>
    public void Learn()
    {
        var food = cell.reqResCount1 - PlayerModel.Instance.Food;
        var iron = cell.reqResCount2 - PlayerModel.Instance.Mineral;
        if (
            !Reaches(hero.HeroLevel, cell.reqLevel, "UI_Window_talentgrid_level_leak_msg")
            || !Reaches(hero.Dhero.rank, cell.reqAscention, "UI_Window_talentgrid_ascension_leak_msg")
            || !Reaches(hero.Dhero.skillLevel, cell.reqSpeicalSkillLevel, "UI_Window_talentgrid_skilllevel_leak_msg")
            || !HasItems()
            || TalentModel.Instance.TalentCloseTip()
        )
            return;
        if (food > 0 || iron > 0)
            OfferGems(food, iron);
        else
            Net.Send(new CSLearnTalent { heroId = hero.ID, talentSN = cell.sn }, true);
    }

    static bool Reaches(int value, int needed, string refusal)
    {
        if (value < needed)
            Dialogs.Toast(refusal, needed);
        return value >= needed;
    }

    bool HasItems()
    {
        if (ItemModel.Instance.GetItemNumber(cell.reqItemId) >= cell.reqItemCount)
            return true;
        Dialogs.Tell("insufficient_resources_title_001", TextOf("insufficient_resources_desc_001"));
        TipManager.HideTalentInfoTip();
        return false;
    }

    void OfferGems(long missingFood, long missingIron)
    {
        var player = PlayerModel.Instance;
        var exchange = missingFood > 0 && missingIron > 0 ? FoodAndIron : FoodOrIron;
        Window_TwiceTokenConfirmForConstrustScript.Open(
            new()
            {
                ConfGameResourceSn = missingFood > 0 ? FoodSn : IronSn,
                NeedTokenNum = missingFood > 0 ? cell.reqResCount1 : cell.reqResCount2,
                // The window names one resource, but the price is that of all that the gems will buy.
                NeedGemNum =
                    player.GetLackTokForGem(missingFood, player.TableFood) + player.GetLackTokForGem(missingIron, player.TableIron),
                ac = () => HomeModel.Instance.CSExchangeFunc(exchange, [hero.ID, cell.sn]),
                ac2 = () => WindowManager.ShowWindow(WindowType.Window_Talent, new Window_Talent.Param(hero)),
            }
        );
        TipManager.HideTalentInfoTip();
    }
}
