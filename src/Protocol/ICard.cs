namespace msg;

/// <summary>What a player's heroes, troops and artifacts have in common.</summary>
public interface ICard
{
    int id { get; }

    /// <summary>The player wants to keep it.</summary>
    bool locked { get; }
}

public partial class DHero : ICard;

public partial class DTroop : ICard;

public partial class DEquipment : ICard;
