/// <summary>
/// Asks whether two heroes should swap artifacts; SwapQuestion does the work.
/// </summary>
public class Window_ChangeArtifactTwice : SwapQuestion
{
    protected override OpenHeroInfoType CardType => OpenHeroInfoType.None;
}
