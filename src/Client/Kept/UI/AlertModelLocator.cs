/*
 * Keeps an on or off state per alert in one map, keyed by the alert's number as text. Changes from
 * callers and from loaded data both go through one method, which writes the map and then sets the
 * property on the base class. Saving copies the whole map out.
 */
using System.Globalization;

namespace Orvex.UI;

/// <summary>Which alerts the player has switched off. An unknown one is on.</summary>
public sealed class AlertModelLocator() : ModelStoreable("alertModel", alertMap)
{
    static readonly Dictionary<string, bool> alertMap = [];
    static AlertModelLocator? instance;

    public static AlertModelLocator Singleton() => instance ??= new();

    public static void Reset() => instance = null;

    public override void Bind(string property, object target, Action<object?> callback)
    {
        base.Bind(property, target, callback);
        // Leaves a known state alone; a newly bound alert enters as on and is saved from then on.
        alertMap.TryAdd(property, true);
    }

    public bool getState(int alertID) => alertMap.GetValueOrDefault(Key(alertID), true);

    public void changeState(int alertID, bool state) => Change(Key(alertID), state);

    public override void Load(Dictionary<string, object?> data)
    {
        foreach (var (alert, state) in data)
            if (state is bool isOn)
                Change(alert, isOn);
    }

    public override void Save(Dictionary<string, object?> data)
    {
        foreach (var (alert, state) in alertMap)
            data[alert] = state;
    }

    void Change(string alert, bool state)
    {
        alertMap[alert] = state;
        SetProperty(alert, state, false);
    }

    static string Key(int alertID) => alertID.ToString(CultureInfo.InvariantCulture);
}
