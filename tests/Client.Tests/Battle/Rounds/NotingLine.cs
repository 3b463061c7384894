using msg;

/// <summary>Stands in for server and disk, and notes what they would have got.</summary>
sealed class NotingLine : IBattleLine
{
    /// <summary>Whether each result that was sent was a victory.</summary>
    public List<bool> Results { get; } = [];

    /// <summary>What the backup says.</summary>
    public bool IsSavedAsWon { get; private set; }

    /// <summary>A beaten player is asked whether they want to go on.</summary>
    public bool OffersRevival { get; set; }

    public void Entered() { }

    public void Played(DBattleResultEvent input) { }

    public void WaveBeaten(int wave) { }

    public void BackUp(DBattleResult record) => IsSavedAsWon = record.isWin;

    public void Ended(bool win) { }

    public bool OfferRevival(Action declined) => OffersRevival;

    public void Send(DBattleResult record) => Results.Add(record.isWin);

    public void Fled() { }
}
