namespace Kettlehelm.Balance;

/// <summary>A chapter's fights. Outposts are measured apart: the servers choose their defenders.</summary>
sealed record Chapter(int Id, int Step)
{
    public IReadOnlyList<Trial> Normal => [.. Fights(hard: false).Select(level => new Trial(level, StepAt(level)))];

    /// <summary>They open when the chapter is done.</summary>
    public IReadOnlyList<Trial> Hard => [.. Fights(hard: true).Select(level => new Trial(level, Step + 0.99f))];

    int Stages => ConfLevelInfo.array.Count(level => level.chapter == Id && level.difficult == 1);

    public float StepAt(ConfLevelInfo level) => Step + ((level.stage - 1f) / Stages);

    IEnumerable<ConfLevelInfo> Fights(bool hard) =>
        ConfLevelInfo.array.Where(level => level.chapter == Id && level.battleData > 0 && level.difficult != 1 == hard);
}
