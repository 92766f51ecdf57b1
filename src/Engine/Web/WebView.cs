namespace Engine.Web;

/// <summary>
/// Shows the game's own pages (<see cref="WebPages"/>) and never the open internet: every other address fails. A window can't hold a browser on all systems, and
/// a child must not meet one.
/// </summary>
public sealed class WebView : Component, IWebView
{
    readonly Queue<string> posted = [];
    Rect part = new(0, 0, 1, 1);
    SceneObject? sheet;
    Routine? loading;
    string? mediaFolder;

    /// <summary>The order of its canvas among the others.</summary>
    public int Order { get; set { field = value; Hang(); } } = 110;
    /// <summary>The page hangs in the world, so far before this camera, and things can pass before it. With null it lies over the world.</summary>
    public Camera? Camera { get; set { field = value; Hang(); } }
    public float Distance { get; set { field = value; Hang(); } } = 10;

    public string Address { get; private set; } = "";
    public bool Visible { get; set { field = value; Arrange(); } } = true;
    public Color Background { get; set; }
    public bool BackButton { get; set; }

    public Rect Frame
    {
        get => new(part.X * Screen.Width, part.Y * Screen.Height, part.Width * Screen.Width, part.Height * Screen.Height);
        set
        {
            part = new(value.X / Screen.Width, value.Y / Screen.Height, value.Width / Screen.Width, value.Height / Screen.Height);
            Arrange();
        }
    }

    public Signal<IReadOnlyDictionary<string, string>> Posted { get; set; } = new();
    public Signal<(int Code, string Reason)> Failed { get; set; } = new();
    public Signal Closed { get; set; } = new();

    WebPage? Page => sheet?.GetBelow<WebPage>();

    public void Load(string address) => LoadText("", address);

    public void LoadText(string html, string baseAddress)
    {
        Close();
        Address = baseAddress;
        loading = StartRoutine(Open(WebPages.Find(baseAddress), html));
    }

    IEnumerator<Wait> Open(WebPages.Entry? entry, string html)
    {
        yield return Wait.Frame;
        if (entry is null)
        {
            Failed.Send((404, "there is no such page"));
            yield break;
        }
        if ((mediaFolder = entry.MediaFolder) is not null) yield return Wait.For(Media.Fetch(mediaFolder));
        sheet = new SceneObject("Page", Object);
        sheet.Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        Hang();
        sheet.Add<Group>();
        var frame = new SceneObject("Frame", sheet);
        frame.Add<Box>();
        Arrange();
        if (Background.A > 0) new SceneObject("Background", frame).Add<Image>(i => { i.Tint = Background; i.Box.Cover(); });
        entry.Put(frame, page => (page.View, page.Query, page.Html) = (this, Read(Address), html));
    }

    void Hang()
    {
        if (sheet?.Get<Canvas>() is { } canvas) (canvas.Order, canvas.Distance, canvas.Camera) = (Order, Distance, Camera);
    }

    /// <summary>A hidden page goes on: it can't be seen or touched, but it hears calls and posts messages.</summary>
    void Arrange()
    {
        if (sheet is null) return;
        sheet.Get<Group>()!.Alpha = Visible ? 1 : 0;
        var box = (Box)sheet.Children[0].Placer!;
        (box.AnchorMin, box.AnchorMax) = (new(part.X, 1 - part.Top), new(part.Right, 1 - part.Y));
        (box.Anchored, box.Extra) = (Vector2.Zero, Vector2.Zero);
        Page?.OnPlaced();
    }

    public void Evaluate(string script)
    {
        if (Page is { } page && ScriptCall.Read(script) is { Function.Length: > 0 } call) page.OnCalled(call.Function, call.Arguments);
    }

    internal void Post(string json) => posted.Enqueue(json);

    /// <summary>A message arrives between two frames, never inside the call that it answers.</summary>
    public override void OnFrame()
    {
        for (var count = posted.Count; count > 0 && posted.Count > 0; count--) Posted.Send(new Dictionary<string, string> { ["json"] = posted.Dequeue() });
        if (BackButton && Visible && Page is not null && Hands.TookKey(Key.Escape)) GoBack();
    }

    /// <summary>What the back button does.</summary>
    public void GoBack()
    {
        Close();
        Closed.Send();
    }

    public void Close()
    {
        loading?.Stop();
        posted.Clear();
        sheet?.Destroy();
        if (mediaFolder is not null) Media.Free(mediaFolder);
        (sheet, mediaFolder, Address) = (null, null, "");
    }

    public override void OnDestroyed() => Close();

    static Dictionary<string, string> Read(string address)
    {
        var query = new Dictionary<string, string>();
        foreach (var pair in address.Split('?', 2).ElementAtOrDefault(1)?.Split('&', StringSplitOptions.RemoveEmptyEntries) ?? [])
            query[pair.Split('=')[0]] = Uri.UnescapeDataString(pair.Split('=', 2).ElementAtOrDefault(1)?.Replace('+', ' ') ?? "");
        return query;
    }
}
