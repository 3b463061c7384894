/// <summary>The title card of the Old Hall, with two of its heroes.</summary>
public class AtlanTitleCard : PoolTitleCard;
