/*
 * Turns marked static patch methods into live replacements of game methods. AutoReplace resolves
 * the game class and slot field for each one, writes a DelegateBridge into that static field and
 * records it in the caller's set. AutoSetFieldMethodValue then offers the patch class a Hotfix
 * through which it can still run the replaced method.
 */
using System.Reflection;

namespace Orvex;

/// <summary>Reads from the patch classes which game methods they replace, and fills the slots of those.</summary>
static class Replacements
{
    /// <summary>Fills the slots, and notes them in the set.</summary>
    public static void AutoReplace(IEnumerable<Type> patchTypes, HashSet<FieldInfo> filled)
    {
        foreach (var patchType in patchTypes.Where(IsForThisPlatform))
        {
            var classTarget = GetTypeByName(patchType.GetCustomAttribute<ReplaceType>(false)?.TypeName);
            foreach (var method in patchType.GetMethods(hotMgr.bindingFlags | BindingFlags.DeclaredOnly))
            {
                if (method.GetCustomAttribute<ReplaceFunction>() is not { } replaces || !method.IsStatic || !IsForThisPlatform(method))
                    continue;
                // The method's own type comes first; the ReplaceType of the class serves when that
                // is not given or not found.
                var target = GetTypeByName(replaces.TypeName) ?? classTarget;
                // Without a slot given, a patch method OnOpen looks for the field __Hotfix_OnOpen.
                var slotName = string.IsNullOrEmpty(replaces.Slot) ? ReplaceFunction.SlotPrefix + method.Name : replaces.Slot;
                if (target?.GetField(slotName, hotMgr.bindingFlags) is not { } slot)
                    continue;
                var bridge = new DelegateBridge(method);
                slot.SetValue(null, bridge);
                filled.Add(slot);
                // The Hotfix needs this same bridge, since its Run empties the slot and afterwards
                // puts the bridge back.
                AutoSetFieldMethodValue(patchType, slot, bridge);
            }
        }
    }

    // The patch method reaches the game method through a field that is named like the slot.
    static void AutoSetFieldMethodValue(Type patchType, FieldInfo slot, DelegateBridge bridge)
    {
        var invoker = patchType.GetField(slot.Name, hotMgr.bindingFlags);
        if (
            invoker is { IsStatic: true }
            && invoker.FieldType == typeof(Hotfix)
            && GameMethods.BehindSlot(slot.DeclaringType!, slot.Name) is { } method
        )
            invoker.SetValue(null, new Hotfix(slot, method, bridge));
    }

    static Type? GetTypeByName(string? name) => name == null ? null : Help.GetTypeByFullName(name.Replace('/', '+'));

    static bool IsForThisPlatform(MemberInfo member)
    {
        // No Platform attribute means every platform. A name that PlatformKind lacks makes
        // Enum.Parse throw, which ends AutoReplace with the earlier slots already filled.
        PlatformKind[] platforms =
        [
            .. member.GetCustomAttributes<Platform>(false).Select(platform => Enum.Parse<PlatformKind>(platform.Name)),
        ];
        return platforms.Length == 0 || platforms.Contains(Device.Platform);
    }
}
