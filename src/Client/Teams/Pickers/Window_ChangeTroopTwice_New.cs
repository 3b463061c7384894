/// <summary>
/// Specialises SwapQuestion for troops by giving its cards the type FromChangeTroopTwice.
/// </summary>
public class Window_ChangeTroopTwice_New : SwapQuestion
{
    protected override OpenHeroInfoType CardType => OpenHeroInfoType.FromChangeTroopTwice;
}
