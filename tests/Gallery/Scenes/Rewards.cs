/*
 * Shows rewards in one of three ways, chosen by a single argument. Build gathers a drop for the
 * reward window, and "many" adds further kinds to it. "cells" and "chapter" leave that drop aside
 * and show loose cells or the chapter box.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>The reward box with four cells or with "many" of all kinds; "chapter" is a closed box, "cells" are the loose cells.</summary>
sealed class Rewards : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        DDropInfo drop = new() { diamond = 50, food = 800 };
        // First throws if no row has four stars. With diamond and food this makes four cells.
        drop.bonus.Add(Bonus(BonusType.Item, ConfItem.array.First(static i => i.star == 4).sn, 3));
        drop.bonus.Add(Bonus(BonusType.Hero, ConfHero.array.First(static h => h.star == 4).sn, 1));
        // The pattern matches exactly one argument; with a second word behind it the scene falls
        // back to the four cells. Two amounts and three bonuses bring the total to nine.
        if (Arguments is ["many"])
        {
            drop.iron = 1200;
            drop.mine = 40;
            drop.bonus.Add(Bonus(BonusType.Troop, ConfTroops.array[^1].sn, 2));
            drop.bonus.Add(Bonus(BonusType.Avatar, 1, 1));
            drop.bonus.Add(Bonus(BonusType.Artifact, ConfArtifacts.array[^1].sn, 1));
        }
        if (Arguments is ["cells"])
            ShowCells(canvas);
        else if (Arguments is ["chapter"])
            WindowManager.ShowWindow(
                WindowType.Window_ChapterBox,
                new Window_ChapterBoxScript.Param { chapterInfo = new(ConfChapterList.array[1], 2), canGet = true }
            );
        else
            Window_SummonBoxGetReward.Open(new() { FromType = FromType.FROM_GIFT, DDropInfo = drop });
    }

    static void ShowCells(Transform canvas)
    {
        int[] items = [601, 4001, 7001, 7012, 8001, 2001];
        var bag = Add<GridLayout>(canvas, 540, 480, 1020, 840);
        // Three cells across take 3 × 328 + 2 × 12 = 1008 of the 1020 width, and two rows take 812
        // of the 840 height.
        bag.CellSize = new(328, 400);
        bag.Spacing = new(12);
        var boxes = Add<RowLayout>(canvas, 540, 1060, 1020, 200);
        boxes.Spacing = 20;
        foreach (var (index, sn) in items.Index())
        {
            ItemData item = new() { IsNew = index == 0, NewAmount = index * 40 };
            item.InitDataBySn(sn, 1 + index * 37);
            ItemForBagScript.GetItemForBag(bag.SceneObject).InitUI(item);
            // HaveNum runs 0, 2, 4, 6, 8, 10 beside the fixed 5, while the text type cycles
            // through 1, 2, 3. So each type appears once with fewer than five and once with more.
            ItemBoxScript.GetItem(boxes.SceneObject).Init(new(sn, 5, IconType.Item) { HaveNum = index * 2 }, (ShowTextType)(index % 3 + 1));
        }
    }

    static DBonus Bonus(int kind, int key, int amount) =>
        new()
        {
            type = kind,
            amountType = key,
            amount = amount,
        };
}
