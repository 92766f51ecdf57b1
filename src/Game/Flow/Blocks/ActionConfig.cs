using System.Text.Json.Serialization;
using Game.Ui;

namespace Game.Flow.Blocks;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum ActionType { None, Menu, Transition, Window, ServerRequest, RedirectAction }

/// <summary>What a button, a menu item or the end of a block does.</summary>
public sealed class ActionConfig
{
    public ActionType type;
    public List<MenuConfig>? menus;
    public List<Transition>? transitions;
    /// <summary>Goes along with the block's result.</summary>
    public Dictionary<string, object?>? payload;
    public Dictionary<string, string>? action;
    public EndGameWindow? window;
    public ServerRequestData? request;
    public string? url;

    /// <summary>One of the transitions, each as likely as another, drawn anew at each look; null when there is none.</summary>
    public Transition? transition => AnyOf(transitions);
    public MenuConfig? menu => AnyOf(menus);

    internal static T? AnyOf<T>(List<T>? list) where T : class => list is { Count: > 0 } ? World.Luck.Of(list) : null;
}

/// <summary>The way to another block.</summary>
public sealed class Transition
{
    public int id;
    public ModuleType moduleType;
    /// <summary>For blocks from files: the file's name.</summary>
    public string? moduleName;
    /// <summary>Used by the server only; here every transition is equally likely.</summary>
    public int weight = 1;
}

public sealed class ServerRequestData
{
    /// <summary>A path of the server's interface.</summary>
    public string? url;
    public Dictionary<string, object?>? data;
}
