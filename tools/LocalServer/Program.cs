using System.Globalization;
using LocalServer;

// dotnet run --project tools/LocalServer [port]: a server for this machine. Commands that are typed here cause problems for the game to deal with.

var port = args is [var first, ..] && int.TryParse(first, CultureInfo.InvariantCulture, out var wanted) ? wanted : 8090;
using var server = new GameServer(FindMedia(), port);
Console.WriteLine($"""
    Listening at {server.Address}, for this machine only. Name it in the game's settings: "ServerUrlCustom" in media/Core/CommonSettingsData.json.
      slow SECONDS    answers take so long
      fail TIMES      so many answers go wrong
      lose            everybody has to sign in again
      forget          nobody is known any more
      away, back      the line is cut, and there again
      quit
    """);
while (Console.ReadLine() is { } line && line != "quit")
{
    var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    var number = words.Length > 1 && double.TryParse(words[1], CultureInfo.InvariantCulture, out var given) ? given : 1;
    switch (words.FirstOrDefault())
    {
        case "slow": server.Delay = TimeSpan.FromSeconds(number); break;
        case "fail": server.Spoil(Trouble.Status500, (int)number); break;
        case "lose": server.Users.LoseSessions(); break;
        case "forget": server.Users.Forget(); break;
        case "away": server.GoAway(); break;
        case "back": server.ComeBack(); break;
        default: Console.WriteLine("slow, fail, lose, forget, away, back or quit"); continue;
    }
    Console.WriteLine($"{server.Heard.Count} questions so far; {line}");
}

static string FindMedia()
{
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        if (Directory.Exists(Path.Combine(folder.FullName, "media"))) return Path.Combine(folder.FullName, "media");
    throw new DirectoryNotFoundException("There is no folder media/ above this program");
}
