namespace Game.Application.Services;

/// <summary>
/// Links that open the app at a certain place: "wuzoland://storeEvent?toModuleType=Game&amp;toModuleName=EatMeGame". The server hears that there was one,
/// and the Director goes there when its first block is due.
/// </summary>
public sealed class DeepLinkService : ComponentService
{
    const string TestLink = "wuzoland://storeEvent?toModuleType=Game&toModuleName=StickerGame";
    const string TypeKey = "toModuleType", NameKey = "toModuleName";

    /// <summary>From the last link that leads somewhere.</summary>
    public static Transition? Transition { get; private set; }
    /// <summary>Also set by a link that leads nowhere.</summary>
    public static bool OpenFromLink { get; private set; }

    public static void Init()
    {
        Log.Info("DeepLinkService: subscribe to deep links");
        App.LinkOpened -= OnLink;
        App.LinkOpened += OnLink;
        if (!string.IsNullOrEmpty(App.LaunchLink)) OnLink(App.LaunchLink);
    }

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.F)) OnLink(TestLink);
    }

    internal static void Clear()
    {
        App.LinkOpened -= OnLink;
        (Transition, OpenFromLink) = (null, false);
    }

    static void OnLink(string url)
    {
        OpenFromLink = true;
        Log.Info($"DeepLinkService: url = {Flow.Server.Secrets.Mask(url)}");
        if (url.Split('?') is not [_, var data, ..]) return;

        var (type, name) = ("", "");
        if (data.StartsWith(TypeKey + "=", StringComparison.Ordinal))
            foreach (var part in data.Split('&'))
            {
                var value = part[(part.IndexOf('=') + 1)..];
                if (part.StartsWith(TypeKey, StringComparison.Ordinal)) type = value;
                if (part.StartsWith(NameKey, StringComparison.Ordinal)) name = value;
            }
        Log.Info($"DeepLinkService: {NameKey} = {name}, {TypeKey} = {type}");
        if (type.Length == 0) return;
        if (!Enum.TryParse<ModuleType>(type, out var moduleType) || !Enum.IsDefined(moduleType)) Log.Info("DeepLinkService: cant parse toModuleType param");
        if (moduleType == ModuleType.None || !Enum.IsDefined(moduleType)) Log.Info("DeepLinkService: module type is None");
        else if (StateSettingsData.GetStateDataByName(name) is not null)
        {
            Transition = new() { moduleType = moduleType, moduleName = name };
            Log.Info($"DeepLinkService: moduleType {moduleType}, moduleName {name}");
        }
    }
}
