using System.Collections;
using System.Reflection;
using Vorn.Meta;

namespace Vorn.Inspector;

/// <summary>What one can do with a list, with one of its elements, and with any object that may be changed.</summary>
public static class InspectedMenus
{
    public static void ShowListMenu(IList? list, int index, object? above, Type type, object? target, MemberInfo? member, IInspectedDrawer drawer, Action<object?>? setter)
    {
        var menu = drawer.CreateMenu();
        if (list is not null)
        {
            menu.AddItem("Add", false, Tell(() => list.Add(TypeDefaultUtility.GetDefault(InspectedDrawerService.GetElementType(type)))));
            menu.AddSeparator("");
            var filled = list.Count > 0;
            menu.AddItem("Remove First", false, filled ? Tell(() => list.RemoveAt(0)) : null);
            menu.AddItem("Remove Last", false, filled ? Tell(() => list.RemoveAt(list.Count - 1)) : null);
            menu.AddItem("Clear", false, filled ? Tell(list.Clear) : null);
        }
        GenerateClassMenu(above, index, type, type, list, target, member, menu, setter);
        menu.Show();

        Action Tell(Action change) => () =>
        {
            change();
            setter?.Invoke(list);
        };
    }

    public static void ShowObjectMenu(object? value, int index, object? above, Type type, object? target, MemberInfo? member, IInspectedDrawer drawer, Action<object?>? setter)
    {
        var menu = drawer.CreateMenu();
        if (CommonInspectedDrawers.GetValue(member, target) is IList list && index >= 0 && index < list.Count)
        {
            GenerateItemMenu(list, index, menu, setter);
            menu.AddSeparator("");
        }
        GenerateClassMenu(above, index, type, value?.GetType() ?? type, value, target, member, menu, setter);
        menu.Show();
    }

    /// <param name="setter">Hears the element that is at the place afterwards.</param>
    public static void GenerateItemMenu(IList list, int index, IContextMenu menu, Action<object?>? setter)
    {
        menu.AddItem("Up", false, index > 0 ? () => Swap(index - 1) : null);
        menu.AddItem("Down", false, index + 1 < list.Count ? () => Swap(index + 1) : null);
        menu.AddSeparator("");
        menu.AddItem("Remove", false, () =>
        {
            list.RemoveAt(index);
            // The place keeps what has moved up, and the owner of the list hears of it.
            setter?.Invoke(index < list.Count ? list[index] : null);
        });

        void Swap(int other)
        {
            (list[index], list[other]) = (list[other], list[index]);
            setter?.Invoke(list[index]);
        }
    }

    /// <summary>Copies, replaces or clears an object.</summary>
    public static void GenerateClassMenu(
        object? contextObject, int contextIndex, Type baseType, Type type, object? value, object? target, MemberInfo? member, IContextMenu menu, Action<object?>? setter)
    {
        menu.AddItem("Copy", false, value is ICloneable thing ? () => InspectedDrawerService.CopyPasteObject = thing.Clone() : null);
        var copied = InspectedDrawerService.CopyPasteObject as ICloneable;
        menu.AddItem("Paste", false, copied is not null && TypeUtility.IsAssignableFrom(baseType, copied.GetType()) ? () => setter?.Invoke(copied.Clone()) : null);
        menu.AddSeparator("");
        menu.AddItem("null", value is null, () => setter?.Invoke(null));
        foreach (var derived in DerivedTypeService.GetDerivedTypes(baseType))
            menu.AddItem(TypeNameService.GetTypeName(derived, true), value is not null && ProxyFactory.GetType(type) == derived, () => setter?.Invoke(ProxyFactory.Create(derived)));
    }
}
