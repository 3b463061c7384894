/// <summary>Why the servers refuse what a player asks of an alliance. Each kind of request counts for itself.</summary>
public static class AllianceRefusal
{
    public static class ToFound
    {
        public const int HasOne = 1;
        public const int TooPoor = 2;
        public const int BadName = 3;
        public const int BadDescription = 4;
        public const int NameIsTaken = 5;
    }

    public static class ToJoin
    {
        public const int HasOne = 1;
        public const int LetterIsThere = 2;
        public const int TakesNoLetters = 3;
        public const int IsGone = 4;
        public const int IsFull = 5;
        public const int NeedsMoreMedals = 6;
        public const int BadLetter = 7;
    }

    public static class ToLeave
    {
        public const int IsGone = 1;
        public const int NotAMember = 2;
        public const int LeadsOthers = 3;
    }

    /// <summary>To take in who has written a letter, or to decline.</summary>
    public static class ToAnswer
    {
        public const int NoRoom = 1;
        public const int NoRight = 2;
        public const int IsAnswered = 3;
        public const int IsGone = 4;
        public const int IsFull = 5;
    }

    /// <summary>To send away, to give a rank, to recall the leader, to change the settings.</summary>
    public static class ToOrder
    {
        public const int NoSuchMember = 1;
        public const int NotAMember = 2;
        public const int IsGone = 3;
        public const int NoRight = 4;
        public const int MayNotHaveRank = 5;
        public const int RankIsFull = 6;
    }

    /// <summary>These and the first four of every order.</summary>
    public static class ToRecall
    {
        public const int IsTooNew = 5;
        public const int SomebodyWasQuicker = 6;
        public const int IsNotAway = 7;
    }

    /// <summary>These and the first four of every order.</summary>
    public static class ToChange
    {
        public const int BadName = 5;
        public const int BadDescription = 6;
        public const int NameIsTaken = 7;
        public const int BadNotice = 8;
        public const int IsClosed = 9;
    }
}
