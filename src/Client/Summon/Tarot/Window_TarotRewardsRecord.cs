/// <summary>All of today's cards face up: those won where they lay, the others with their chances.</summary>
public class Window_TarotRewardsRecord : DialogWindow
{
    protected override void bindingData()
    {
        BindButton("Image_Bg/GameButton_Close", closeUI);
        BindButton("Image_Bg/GameButton_Flop", closeUI);
    }

    protected override void initUI()
    {
        var model = ActivityModel.Instance;
        var board = Bind<TarotBoard>("Image_Bg/Cards/Board");
        // The cards still to be won, in the order they were picked. They fill the unturned places
        // in that order, which says nothing of where they really lie.
        var inPlay = new Queue<int>(model.selectSns.Except(model.openSns));
        // Won cards are left out, so the chances are those of the next draw: weights of 10 and 30
        // left give 25.00 and 75.00.
        var totalWeight = inPlay.Sum(sn => model.GetRewardConfig(sn)?.weight ?? 0);
        board.Lay(model.GetTarotSeats());
        for (var pos = 1; pos <= model.selectSns.Count; pos++)
        {
            if (model.openSns.ElementAtOrDefault(pos - 1) is > 0 and var won)
                board[pos].SetFrontSide(won, isClaimed: true);
            else
                board[pos].SetFrontSide(inPlay.TryDequeue(out var next) ? next : 0, isClaimed: false, totalWeight);
        }
    }
}
