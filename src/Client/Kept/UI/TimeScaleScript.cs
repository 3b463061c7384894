/// <summary>
/// For developers, in test mode: shift and a digit of the number pad set the game's speed, with the period a tenth of it; shift and escape
/// quit.
/// </summary>
public class TimeScaleScript : Component
{
    protected override void OnUpdate()
    {
        if (!GameConfigManager.Instance.TestPattern || !KeyInput.IsHeld(Key.Shift))
            return;
        for (var digit = 9; digit >= 0; digit--)
            if (KeyInput.IsHeld(Key.Keypad0 + digit))
            {
                Clock.TimeScale = KeyInput.IsHeld(Key.KeypadPeriod) ? digit / 10f : digit;
                break;
            }
        if (KeyInput.WentDown(Key.Escape))
            EngineLoop.Quit();
    }
}
