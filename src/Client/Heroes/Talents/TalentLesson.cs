/*
 * Takes the wish to learn a talent through its checks and on to the server. Learn stops at the
 * first check that fails, and the check itself tells the player why. Food and iron are left to
 * Prices, which gets callbacks for sending the request, for an exchange and for the shop's
 * closing.
 */
using Orvex.Net;

/// <summary>One cell of a talent tree for one hero: the way to learn it.</summary>
public class TalentLesson(HeroData hero, ConfTalentGrid cell)
{
    /// <summary>Asks the server to teach the talent, or tells the player what is missing.</summary>
    public void Learn()
    {
        // The chain ends at the first refusal, so the player sees one message at most.
        // TalentCloseTip isn't negated, because its true means switched off.
        if (
            !Reaches(hero.HeroLevel, TalentRules.LevelNeeded(cell, hero.ConfHero, hero.Dhero.rank), "UI_Window_talentgrid_level_leak_msg")
            || !Reaches(hero.Dhero.rank, cell.reqAscention, "UI_Window_talentgrid_ascension_leak_msg")
            || !Reaches(hero.Dhero.skillLevel, cell.reqSpeicalSkillLevel, "UI_Window_talentgrid_skilllevel_leak_msg")
            || !HasItems()
            || TalentModel.Instance.TalentCloseTip()
        )
            return;
        // A shortage only hides the tip here; PayFoodAndIron is still called and deals with it.
        if (PlayerModel.Instance.Food < cell.reqResCount1 || PlayerModel.Instance.Mineral < cell.reqResCount2)
            TipManager.HideTalentInfoTip();
        Prices.PayFoodAndIron(
            cell.reqResCount1,
            cell.reqResCount2,
            () => Net.Send(new CSLearnTalent { heroId = hero.ID, talentSN = cell.sn }, true),
            lacksBoth =>
                HomeModel.Instance.CSExchangeFunc(
                    lacksBoth ? ExchangeType.LearnTalentWithoutBoth : ExchangeType.LearnTalentWithoutOne,
                    [hero.ID, cell.sn]
                ),
            CloseShopCallback
        );
    }

    void CloseShopCallback() => WindowManager.ShowWindow(WindowType.Window_Talent, new Window_Talent.Param(hero));

    /// <summary>
    /// With a value of 12 and a need of 20 the toast names 20 and the result is false.
    /// </summary>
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
}
