namespace Engine.Web;

/// <summary>Shows one page over the game. The game talks to the page by script calls, and the page answers by messages.</summary>
public interface IWebView
{
    /// <summary>Where the page that is shown comes from; empty while there is none.</summary>
    string Address { get; }
    bool Visible { get; set; }
    /// <summary>In pixels of the screen, from its upper left corner.</summary>
    Rect Frame { get; set; }
    /// <summary>Behind the page; transparent, the game shows through.</summary>
    Color Background { get; set; }
    /// <summary>Whoever looks at the page can close the view himself, by a button or with Escape.</summary>
    bool BackButton { get; set; }

    void Load(string address);
    /// <summary>Shows this text, as if it had come from the address.</summary>
    void LoadText(string html, string baseAddress);
    /// <summary>Evaluates one statement in the page, such as "playVideoExternal();".</summary>
    void Evaluate(string script);
    void Close();

    /// <summary>The page has posted a message.</summary>
    Signal<IReadOnlyDictionary<string, string>> Posted { get; set; }
    /// <summary>The page could not be shown: a number and a reason.</summary>
    Signal<(int Code, string Reason)> Failed { get; set; }
    /// <summary>The view was closed by itself, as by its back button.</summary>
    Signal Closed { get; set; }
}
