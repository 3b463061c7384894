/// <summary>The numbers of the game master's commands, with the values that follow each.</summary>
public enum GmCommand
{
    /// <summary>Item, count.</summary>
    Item = 1,
    FillWorldEnergy = 2,
    FillRaidEnergy = 3,
    FillTitanEnergy = 4,
    ClearBag = 5,
    Veteran = 100,

    /// <summary>The player's level.</summary>
    Level = 101,

    /// <summary>Resource, how much the player has of it.</summary>
    Goods = 102,

    /// <summary>Kind, level, rank.</summary>
    Hero = 103,

    /// <summary>Kind, level.</summary>
    Troop = 104,

    /// <summary>Kind.</summary>
    Artifact = 105,

    /// <summary>Building class, level.</summary>
    Building = 106,

    /// <summary>A level of the world map.</summary>
    Pass = 107,

    /// <summary>Minutes. It moves for every player, and never back.</summary>
    MoveClock = 108,

    /// <summary>The gems that come with it.</summary>
    Mail = 109,

    /// <summary>No first tutorial, and from the next login on none of the later guides.</summary>
    SkipTutorial = 110,

    /// <summary>For a new player: all that the first tutorial gives. The later guides come as usual.</summary>
    FinishTutorial = 111,

    /// <summary>Letters with every link, button and kind of gift that a letter can have.</summary>
    SampleLetters = 120,

    /// <summary>No warden raids the player's home until <see cref="Raid"/>.</summary>
    Peace = 121,

    /// <summary>1 if the raider is to win, else 0. The raid comes at once, and others follow as usual.</summary>
    Raid = 122,
}
