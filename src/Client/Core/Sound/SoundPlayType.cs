/// <summary>What a sound does while the same one still plays.</summary>
public enum SoundPlayType
{
    /// <summary>Play beside it.</summary>
    Add = 0,

    /// <summary>Stop it and start anew.</summary>
    Rest = 1,

    /// <summary>Play nothing.</summary>
    Skip = 2,
}
