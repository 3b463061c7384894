/// <summary>Whom an impact meets. The main target is the chosen one, or one drawn by chance.</summary>
public static class SelectTargetType
{
    public const int SELECT_ENEMY_ONE = 1;

    /// <summary>The main target, and his neighbours for half the damage.</summary>
    public const int SELECT_ENEMY_NEAR_HALF = 2;

    public const int SELECT_ENEMY_ALL = 3;
    public const int SELECT_MINE_ONE = 4;
    public const int SELECT_MINE_NEAR = 5;
    public const int SELECT_MINE_ALL = 6;

    /// <summary>The main target and his neighbours alike.</summary>
    public const int SELECT_ENEMY_NEAR_ONE = 7;

    public const int SELECT_HP_HIGH = 8;
    public const int SELECT_HP_LOW = 9;
    public const int SELECT_POW_HIGH = 10;
    public const int SELECT_POW_LOW = 11;
    public const int SELECT_RED = 12;
    public const int SELECT_GREEN = 13;
    public const int SELECT_BLUE = 14;
    public const int SELECT_PURPLE = 15;
    public const int SELECT_GOLD = 16;

    /// <summary>For impacts on the board; it is shown on the caster.</summary>
    public const int MATCH3 = 17;

    /// <summary>The main target; then it jumps on with a chance of data1, data2 times at most.</summary>
    public const int RANDOM_HIT = 18;

    /// <summary>One of the caster's own side, although the impact is in the list for opponents.</summary>
    public const int RANDOM_OWN_SIDE = 19;

    /// <summary>From a main target with a good buff on to all others who have one.</summary>
    public const int RANDOM_HIT_ADDBUFF = 20;

    /// <summary>From a main target with minions on to others, up to the first who has none.</summary>
    public const int RANDOM_HIT_HAVE_MINION = 21;

    public const int TWO_SIDE_HIT = 22;

    /// <summary>The main target, if he is stunned.</summary>
    public const int STUNED_HIT = 23;

    /// <summary>All friends but the caster.</summary>
    public const int ALL_FRIEND = 24;

    public const int HAVE_BUFF_GROUP139 = 25;

    /// <summary>One other than the main target, whom the rest of the cast spares as well.</summary>
    public const int RANDOM_OTHER_TARGET = 26;

    public const int LESS_50P_HP = 27;

    /// <summary>Five blows, which may meet the same fighter.</summary>
    public const int RANDOM_SELECT_FIVE = 28;
}
