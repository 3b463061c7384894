/*
 * Ties numbered input fields below a view to the settings of a ScreenMoveParam. The constructor
 * does all the work: it shows the test group, fills each field it finds with the present value,
 * and adds a handler that writes edits straight into the same object.
 */
using System.Globalization;

/// <summary>For developers: text fields that change how a map moves while it moves. The gallery's map has them.</summary>
public class SetScreenMoveParam
{
    public SetScreenMoveParam(SceneObject viewRoot, ScreenMoveParam moveParam)
    {
        var p = moveParam;
        viewRoot.Transform.Find("ScreenContainer/TestUIGroup")?.SceneObject.SetActive(true);
        Bind("1", p.scaleDelta, v => p.scaleDelta = v);
        Bind("2", p.scaleSpeed, v => p.scaleSpeed = v);
        Bind("3", p.scaleStartParam, v => p.scaleStartParam = v);
        Bind("4", p.operateMoveSpeed, v => p.operateMoveSpeed = v);
        Bind("4_1", p.springbackMoveSpeed, v => p.springbackMoveSpeed = v);
        Bind("5", p.exceedRangeMoveRate, v => p.exceedRangeMoveRate = v);
        Bind("7", p.inertiaAccSpeed, v => p.inertiaAccSpeed = v);
        // The ranges are read again at each edit, so a change to one bound keeps what was typed
        // for the others.
        Bind("8", p.scaleRange.X, v => p.SetRange(p.scaleRange with { X = v }, p.xRange, p.yRange));
        Bind("9", p.scaleRange.Y, v => p.SetRange(p.scaleRange with { Y = v }, p.xRange, p.yRange));
        Bind("10", p.inertiaStartSpeedRange.Y, v => p.inertiaStartSpeedRange.Y = v);

        void Bind(string number, float value, Action<float> set)
        {
            if (SceneObjectUtil.FindChildComponent<InputField>(viewRoot, "InputField_Value" + number) is not { } field)
                return;
            // Filled before the handler is added, so showing the present value does not write it
            // back.
            field.SetQuietly(value.ToString(CultureInfo.InvariantCulture));
            // Text that is no number, such as an emptied field, sets 0.
            field.OnValueChanged.Add(text => set(float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0));
        }
    }
}
