/// <summary>A reward, and how its cell is to show it.</summary>
/// <param name="Type">A <see cref="BonusType"/>, or 101 for experience.</param>
/// <param name="Weight">Its chance in tenths of a percent.</param>
/// <param name="ShowType">The window's layout: where the stars and the count stand.</param>
public readonly record struct AwardItemInfo(int Type, int Id, int Num, int Weight, float Scale, int ShowType);
