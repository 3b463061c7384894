/// <summary>All that a battle tells the world outside: server, disk, analytics and windows. A replay has none.</summary>
public interface IBattleLine
{
    void Entered();

    void Played(DBattleResultEvent input);

    /// <summary>A wave that wasn't the last, counted from 1.</summary>
    void WaveBeaten(int wave);

    void BackUp(DBattleResult record);

    /// <summary>The battle has ended otherwise than by a flight.</summary>
    void Ended(bool win);

    /// <summary>Asks the beaten player whether they want to go on; false where the result comes first.</summary>
    bool OfferRevival(Action declined);

    void Send(DBattleResult record);

    /// <summary>The player has given up, and the result is on its way.</summary>
    void Fled();
}
