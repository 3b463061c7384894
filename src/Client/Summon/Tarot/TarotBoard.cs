/// <summary>The tarot's cards in rows, however many there are. Positions count from 1, and the first lies last.</summary>
public class TarotBoard : Component
{
    const float GatherTime = 0.45f;
    const float RiffleTime = 0.9f;
    const int Riffles = 3;
    const float DealPause = 0.07f;

    public Vector2 CellSize = new(310, 350);

    /// <summary>A board that only shows its cards has none.</summary>
    public TarotPlaySound? Sound;

    /// <summary>A card that lies face down was tapped.</summary>
    public Action<TarotDrawCardItem>? CardTapped;

    readonly List<TarotDrawCardItem> cards = [];

    /// <summary>By position, where the card lies.</summary>
    IReadOnlyList<int> seats = [];

    int Columns => (int)Math.Ceiling(Math.Sqrt(cards.Count));

    public TarotDrawCardItem this[int pos] => cards[pos - 1];

    public int PositionOf(TarotDrawCardItem card) => cards.IndexOf(card) + 1;

    /// <param name="places">By position, where the card lies.</param>
    public void Lay(IReadOnlyList<int> places)
    {
        seats = places;
        if (seats.Count != cards.Count)
        {
            EngineUtil.ClearChildrenImmediate(Transform);
            cards.Clear();
            while (cards.Count < seats.Count)
                cards.Add(AddCard());
        }
        // It is laid out for three rows of three.
        Transform.LocalScale = new(3f / Math.Max(3, Columns));
        foreach (var (index, card) in cards.Index())
            card.Transform.LocalPosition = PlaceOf(seats[index]);
    }

    /// <summary>The cards come together, are turned over and riffled, and dealt out again.</summary>
    public Tween Shuffle()
    {
        var shuffle = Tween.Sequence();
        foreach (var (index, card) in cards.Index())
        {
            var place = PlaceOf(seats[index]);
            var sway = (index % 2 == 0 ? 1 : -1) * (110 + 8 * index);
            shuffle.Insert(
                0,
                Move(card, GatherTime, share => place * (1 - share)).SetEase(Ease.InOutCubic).OnComplete(card.SetReverseSide)
            );
            shuffle.Insert(
                GatherTime,
                Move(card, RiffleTime, share => new(sway * MathF.Sin(share * Riffles * MathF.PI), 0, 0)).SetEase(Ease.Linear)
            );
            shuffle.Insert(
                GatherTime + RiffleTime + index * DealPause,
                Move(card, GatherTime, share => place * share).SetEase(Ease.OutCubic)
            );
        }
        for (var riffle = 0; riffle <= Riffles; riffle++)
            shuffle.Insert(GatherTime + riffle * RiffleTime / Riffles, Tween.After(0.01f, Sound!.PlaySound));
        return shuffle;
    }

    public Tween Turn(int pos, int rewardSn)
    {
        Sound!.PlaySound();
        return this[pos].Rotation(rewardSn);
    }

    TarotDrawCardItem AddCard()
    {
        var card = UITemplate.Add<TarotDrawCardItem>("Window_Tarot/TarotDrawCardItem", Transform);
        card.bgButton.onEnableClick.Add(() => CardTapped?.Invoke(card));
        return card;
    }

    static Tween Move(TarotDrawCardItem card, float seconds, Func<float, Vector3> place) =>
        new(seconds, share => card.Transform.LocalPosition = place(share));

    Vector3 PlaceOf(int pos)
    {
        var (row, column) = Math.DivRem(cards.Count - pos, Columns);
        var rows = (cards.Count + Columns - 1) / Columns;
        var inRow = Math.Min(Columns, cards.Count - row * Columns);
        return new((column - (inRow - 1) / 2f) * CellSize.X, ((rows - 1) / 2f - row) * CellSize.Y, 0);
    }
}
