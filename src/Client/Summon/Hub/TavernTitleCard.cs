/// <summary>The title card of the tavern, with its guest of honour.</summary>
public class TavernTitleCard : PoolTitleCard;
