using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Video;

namespace LocalServer;

/// <summary>A request: the path without "v1/", the client's user id and token, and what it sent.</summary>
public sealed record Question(string Path, string? Uid, string? Token, JsonObject Body);

/// <summary>How an answer can go wrong.</summary>
public enum Trouble { None, Status500, Torn, Foreign, Refused, Silent, Moved }

/// <summary>
/// A server for this computer only. It keeps all users in memory and takes the blocks from media/.
/// <code>using var server = new GameServer(mediaFolder); // then name server.Address in the game's settings</code>
/// It can be slow, fail, lose its sessions, go away and come back.
/// </summary>
public sealed class GameServer : IDisposable
{
    readonly Lock gate = new();
    readonly List<Question> heard = [];
    readonly Answers answers;
    readonly HttpListener listener;
    (Trouble Kind, int Times, string Path) spoiled;
    CancellationTokenSource away = new();

    /// <param name="port">0 takes a free one.</param>
    public GameServer(string mediaFolder, int port = 0)
    {
        (listener, Address) = Open(port);
        answers = new(this, new(mediaFolder), new(mediaFolder), Shelf(mediaFolder));
        _ = Listen();
    }

    /// <summary>The address for the first request of a new user.</summary>
    public string Address { get; }

    public TimeSpan Delay { get; set; }
    /// <summary>Where a child begins who hasn't chosen anything yet. Without it that is the first block of his game.</summary>
    public string? FirstBlock { get; set; }
    /// <summary>A page that is shown to parents before the game begins.</summary>
    public string? Notification { get; set; }
    /// <summary>Whether it tells clients that there is a newer package of web pages.</summary>
    public bool OffersPackage { get; set; } = true;

    /// <summary>All requests up to now, the oldest first.</summary>
    public IReadOnlyList<Question> Heard { get { lock (gate) return [.. heard]; } }

    public Users Users { get; } = new();

    /// <summary>Lets the next answers go wrong, either all of them or only those to one command.</summary>
    public void Spoil(Trouble kind, int times = 1, string path = "")
    {
        lock (gate) spoiled = (kind, times, path);
    }

    /// <summary>Breaks off each connection without an answer. It still listens: .NET's listener fails when a client calls in the moment of its start.</summary>
    public void GoAway() => away.Cancel();

    /// <summary>Answers again, with the same users.</summary>
    public void ComeBack()
    {
        if (away.IsCancellationRequested) away = new();
    }

    public void Dispose()
    {
        GoAway();
        listener.Abort();
    }

    /// <summary>Without the game's media it is empty.</summary>
    static FilmShelf Shelf(string mediaFolder) => new(Path.Combine(mediaFolder, "Television", "Films.json") is var file && File.Exists(file) ? File.ReadAllText(file) : "[]");

    static (HttpListener, string) Open(int port)
    {
        while (true)
        {
            var (opened, address) = (new HttpListener(), $"http://127.0.0.1:{(port > 0 ? port : FreePort())}/");
            opened.Prefixes.Add(address);
            try
            {
                opened.Start();
                return (opened, address);
            }
            catch (HttpListenerException) when (port == 0) { /* another process was faster: the next free one */ }
        }
    }

    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    async Task Listen()
    {
        while (true)
            try { _ = Answer(await listener.GetContextAsync(), away.Token); }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or InvalidOperationException) { return; }
    }

    async Task Answer(HttpListenerContext context, CancellationToken away)
    {
        try
        {
            // Until the answer is written: without a length, a client whose line is cut would take an empty answer for a whole one.
            context.Response.ContentLength64 = 1;
            away.ThrowIfCancellationRequested();
            var path = context.Request.Url!.AbsolutePath.TrimStart('/');
            if (answers.File(path) is { } file)
            {
                await Write(context.Response, file, "application/zip");
                return;
            }
            var question = await Read(context.Request, path);
            JsonObject answer;
            Trouble trouble;
            lock (gate)
            {
                heard.Add(question);
                trouble = spoiled.Times > 0 && path.EndsWith(spoiled.Path, StringComparison.Ordinal) ? spoiled.Kind : Trouble.None;
                if (trouble != Trouble.None) spoiled.Times--;
                answer = trouble == Trouble.Refused ? Answers.Refuse(1, "told to refuse") : answers.To(question);
            }
            if (Delay > TimeSpan.Zero) await Task.Delay(Delay, away);
            var text = Encoding.UTF8.GetBytes(answer.ToJsonString());
            switch (trouble)
            {
                case Trouble.Status500: context.Response.StatusCode = 500; break;
                case Trouble.Moved: (context.Response.StatusCode, context.Response.RedirectLocation) = (307, $"{Address}elsewhere"); break;
                case Trouble.Foreign: text = "<html>Please log in to this network</html>"u8.ToArray(); break;
                case Trouble.Silent: await Task.Delay(Timeout.Infinite, away); break;
                case Trouble.Torn:
                    context.Response.ContentLength64 = text.Length;
                    await context.Response.OutputStream.WriteAsync(text.AsMemory(0, text.Length / 2), away);
                    context.Response.Abort();
                    return;
            }
            away.ThrowIfCancellationRequested();
            await Write(context.Response, text, "application/json");
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or OperationCanceledException or IOException or InvalidOperationException) { context.Response.Abort(); }
    }

    static async Task<Question> Read(HttpListenerRequest request, string path)
    {
        using var reader = new StreamReader(request.InputStream, Encoding.UTF8);
        JsonObject? body = null;
        try { body = JsonNode.Parse(await reader.ReadToEndAsync()) as JsonObject; }
        catch (JsonException) { }
        var token = request.Headers["Authorization"] is { } header && header.StartsWith("Bearer ", StringComparison.Ordinal) ? header["Bearer ".Length..] : null;
        return new(path, request.Headers["Uid"], token, body ?? []);
    }

    static async Task Write(HttpListenerResponse response, byte[] content, string type)
    {
        (response.ContentType, response.ContentLength64) = (type, content.Length);
        await response.OutputStream.WriteAsync(content);
        response.Close();
    }
}
