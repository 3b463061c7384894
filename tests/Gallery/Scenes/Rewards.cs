using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>The reward box with four cells, or with "many" of all kinds.</summary>
sealed class Rewards : GalleryScene
{
    const string Template = "Window_Summon/Window_SummonBoxGetReward";

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        var drop = new DDropInfo { diamond = 50, food = 800 };
        drop.bonus.Add(
            new()
            {
                type = BonusType.Item,
                amountType = ConfItem.array.First(static i => i.star == 4).sn,
                amount = 3,
            }
        );
        drop.bonus.Add(
            new()
            {
                type = BonusType.Hero,
                amountType = ConfHero.array.First(static h => h.star == 4).sn,
                amount = 1,
            }
        );
        if (Arguments is ["many", ..])
        {
            drop.iron = 1200;
            drop.mine = 40;
            drop.bonus.Add(
                new()
                {
                    type = BonusType.Troop,
                    amountType = ConfTroops.array.First().sn,
                    amount = 2,
                }
            );
            drop.bonus.Add(
                new()
                {
                    type = BonusType.Avatar,
                    amountType = 1,
                    amount = 1,
                }
            );
            drop.bonus.Add(
                new()
                {
                    type = BonusType.Artifact,
                    amountType = ConfArtifacts.array[^1].sn,
                    amount = 1,
                }
            );
        }
        WindowManager.RegistWindow<Window_SummonBoxGetReward>(
            WindowType.Window_SummonBoxGetReward,
            Template,
            Template,
            false,
            false,
            AlignType.Center,
            false,
            2,
            false,
            ""
        );
        WindowManager.ShowWindow(
            WindowType.Window_SummonBoxGetReward,
            new Window_ChapterBoxGetRewardScript.Param { FromType = FromType.FROM_GIFT, DDropInfo = drop }
        );
    }
}
