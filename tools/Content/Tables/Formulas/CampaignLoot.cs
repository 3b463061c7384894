/*
 * Builds the rows of Drops for the campaign: one for a level, a second for a boss's first defeat,
 * and one for a chapter's box. AddLevel takes amounts from the plan's step and the level's stage,
 * type and difficulty, so those columns must be filled before it is called. Stretch turns the step
 * into 0, 1 or 2, which picks the pools and the rarer goods in all three.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>What the campaign pays: it grows with a chapter's step along the road. The pools stand in ItemDrop and TroopsDrop.</summary>
static class CampaignLoot
{
    const int Elite = 2;
    const int Boss = 3;
    const int Boxes = 40_000;
    const int FirstPasses = 700_000;

    const int SummonToken = 8001;
    const int SweepTicket = 5005;
    const int Cogs = 3000;
    const int SilverRivet = 3011;
    const int StarRivet = 3012;

    // From these steps on, heroes need rivets and artifacts, and later the rare ones.
    const int MiddleStep = 8;
    const int LateStep = 20;

    static readonly (string Table, string Column)[] Prizes = [("Hero", "sureHero"), ("Troops", "sureTroop"), ("Artifacts", "sureArtifact")];

    public static void AddLevel(TableSet tables, Row plan, Row level)
    {
        var step = plan.Int("step");
        var stretch = Stretch(step);
        var isBoss = level.Int("type") == Boss;
        var isHard = level.Int("difficult") != 1;
        // A hard boss comes to 175. Amounts are multiplied before they are divided by 100, so
        // whole numbers lose little.
        var percent = (isHard ? 150 : 100) + (isBoss ? 25 : 0);

        var drop = tables["Drops"].Add(level.Key, plan);
        // At step 8, stage 5, a hard level that is no boss gives at least (170 + 240 + 50) * 150 /
        // 100 = 690 food, and at most 897.
        SetRange(drop, "food", (170 + 30 * step + 10 * level.Int("stage")) * percent / 100);
        SetRange(drop, "iron", (106 + 20 * step + 8 * level.Int("stage")) * percent / 100);
        // Farmers ignore the percentage. Step 8 gives 3 + 14 / 3, which is 7 in whole numbers.
        SetRange(drop, "farmer", 3 + 2 * (step - 1) / 3);
        drop["exp"] = (10 + 7 * step + level.Int("stage")) * percent / 100;
        // The pools of one kind lie in a row by stretch: 3 to 5 here, and 12 to 14 or 21 to 23 for
        // the second item.
        drop["item1DropID"] = 3 + stretch;
        drop["item1Num"] = isBoss || isHard ? new[] { 2, 3 } : [1, 2];
        drop["item2DropID"] = (isHard ? 21 : 12) + stretch;
        drop["item2Num"] = isBoss || isHard ? new[] { 1, 2 } : [0, 1];
        if (isBoss || level.Int("type") == Elite)
        {
            drop["troopDropID"] = 1 + stretch;
            drop["troopNum"] = isBoss ? new[] { 1 } : [0, 1];
        }
        // Comes last, because the first pass copies the finished drop.
        if (isBoss)
            AddFirstPass(tables, plan, level, drop);
    }

    /// <summary>Returns the drop's key.</summary>
    public static int AddBox(TableSet tables, Row plan)
    {
        var step = plan.Int("step");
        var stretch = Stretch(step);
        var box = tables["Drops"].Add(Boxes + plan.Key, plan);
        foreach (var (what, amount) in new[] { ("gem", 100), ("food", 600 * step), ("iron", 400 * step), ("aetherOre", 15 * step) })
            box[what + "Min"] = box[what + "Max"] = amount;
        // The amounts in itemNum belong to these items by position, so both lists must keep the
        // same order and length. The cogs go round by chapter: key 7 gives 3003.
        box["sureItem"] = new[] { SummonToken, SweepTicket, Cogs + plan.Key % 5 + 1, step < LateStep ? SilverRivet : StarRivet };
        box["itemNum"] = new[] { 1, 5, 4 + 2 * stretch, 2 + stretch };

        // The first table that knows the key wins, in the order of Prizes. If none does, the
        // default pair has a null column, and the next line throws.
        var (_, column) = Prizes.FirstOrDefault(prize => tables[prize.Table].Find(plan["prize"]) != null);
        box[column ?? throw plan.Wrong("prize is no hero, troop or artifact")] = new[] { plan.Int("prize") };
        box[column + "Num"] = new[] { 1 };
        return box.Key;
    }

    /// <summary>A boss's first defeat also brings gems and a sparring partner.</summary>
    static void AddFirstPass(TableSet tables, Row plan, Row level, Row drop)
    {
        var first = tables["Drops"].AddCopy(FirstPasses + level.Key, drop);
        first["gemMin"] = first["gemMax"] = 20;
        // The hero is 2901, 3901 or 4901, by stretch.
        first["sureHero"] = new[] { 2901 + (1000 * Stretch(plan.Int("step"))) };
        first["sureHeroNum"] = new[] { 1 };
        // The avatar comes with the ordinary boss alone, not with its twin.
        if (plan.Int("avatar") > 0 && level.Int("difficult") == 1)
            first["avatarDrop"] = new[] { plan.Int("avatar") };
        level["firstDropID"] = first.Key;
    }

    /// <summary>
    /// Steps below 8 give 0, 8 to 19 give 1, and from 20 on it is 2.
    /// </summary>
    static int Stretch(int step) => (step >= MiddleStep ? 1 : 0) + (step >= LateStep ? 1 : 0);

    static void SetRange(Row drop, string what, int least)
    {
        // Whole division cuts the upper end, so a small amount may have no spread: 3 gives 3 to 3,
        // while 10 gives 10 to 13.
        drop[what + "Min"] = least;
        drop[what + "Max"] = least * 13 / 10;
    }
}
