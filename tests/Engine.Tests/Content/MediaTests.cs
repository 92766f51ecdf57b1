namespace Engine.Tests.Content;

/// <summary>Media in a small folder of the test's own: names, loading, sharing, and settings in picture files.</summary>
public sealed class MediaTests : WorldTest
{
    readonly string folder = Directory.CreateTempSubdirectory("media").FullName;
    readonly string media = App.MediaFolder, cache = DiskCache.Folder;

    public MediaTests() => (App.MediaFolder, DiskCache.Folder) = (Path.Combine(folder, "media"), Path.Combine(folder, "cache"));

    public override void Dispose()
    {
        base.Dispose();
        (App.MediaFolder, DiskCache.Folder) = (media, cache);
        Directory.Delete(folder, true);
    }

    void File(string path, string text)
    {
        path = Path.Combine(App.MediaFolder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        System.IO.File.WriteAllText(path, text);
    }

    void Drawing(string path, int width = 40, int height = 20, string more = "") => File(path, $"""
        <svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" {more}><rect width="{width}" height="{height / 2}" fill="#ff0000"/></svg>
        """);

    [Fact]
    public void A_thing_is_known_by_its_exact_name_and_type()
    {
        Drawing("Sky/Cloud.svg");
        File("Sky/Cloud.txt", "soft\r\nwhite");
        File("Cloud.txt", "What a tool has written beside the folders hides nothing.");
        File("Sky/Voice.One.txt", "dots belong to the name");
        Assert.Equal(new Vector2(0.4f, 0.2f), Media.Find<Picture>("Cloud")!.Size);
        Assert.Same(Media.Find<Picture>("Cloud"), Media.Find<Picture>("Cloud"));
        // Readers go line by line, whichever system has written the file.
        Assert.Equal("soft\nwhite", Media.Find<string>("Cloud"));
        Assert.True(Media.TryFind<string>("Voice.One", out _));
        Assert.Empty(Lines(() => Assert.False(Media.TryFind<Picture>("cloud", out _))));

        Picture? card = null;
        Assert.Single(Lines(() => { card = Media.Find<Picture>("cloud"); Media.Find<Picture>("cloud"); }));
        Assert.Equal(new Vector2(1, 1), card!.Size);
        Assert.Single(Lines(() => Assert.Null(Media.Find<string>("../Sky/Cloud"))));
    }

    [Fact]
    public void Duplicate_names_and_broken_files_are_logged_and_the_rest_works()
    {
        Drawing("A/Ball.svg");
        File("B/Ball.png", "no picture at all");
        File("B/Box.png", "no picture at all");
        Drawing("B/Good.svg");
        Assert.Contains("A/Ball.svg", Assert.Single(Lines(() => Media.Find<Picture>("Ball"))));
        var lines = Lines(() => { Media.Fetch("B"); Steps(2); });
        Assert.Contains(lines, l => l.Contains("B/Box.png"));
        Assert.Equal(0.4f, Media.Find<Picture>("Good")!.Size.X);
        Assert.Empty(Lines(() => Assert.Equal(new Vector2(1, 1), Media.Find<Picture>("Box")!.Size)));
        Assert.Single(Lines(() => { for (var i = 0; i < 60; i++) Assert.Null(Media.Find<Sound>("Nowhere")); }));
    }

    [Fact]
    public void A_folder_loads_in_two_frames_and_stays_while_it_is_needed()
    {
        for (var i = 0; i < 30; i++) Drawing($"Game/Deep/P{i}.svg", 30 + i, 50);
        var (loading, again) = (Media.Fetch("Game"), Media.Fetch("Game/Deep"));
        Assert.False(loading.Done);
        Steps(1);
        Assert.False(loading.Done);
        Steps(1);
        Assert.True(loading.Done && again.Done);

        var first = Media.Find<Picture>("P0")!;
        Assert.Same(first.Texture, Media.Find<Picture>("P29")!.Texture);
        Media.Free("Game");
        Assert.Same(first, Media.Find<Picture>("P0"));
        // It was freed, but somebody still shows it, so the name must still give the same picture.
        Media.Free("Game/Deep");
        Assert.Same(first, Media.Find<Picture>("P0"));
    }

    [Fact]
    public void Media_that_nobody_needs_or_shows_are_unloaded()
    {
        Drawing("Game/Ball.svg");
        Drawing("Game/NeverAskedFor.svg");
        Drawing("Elsewhere/OnTheSpot.svg");
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static WeakReference[] Visit()
        {
            Media.Fetch("Game");
            Steps(2);
            WeakReference[] seen = [new(Media.Find<Picture>("Ball")!.Texture), new(Media.Find<Picture>("OnTheSpot"))];
            Media.Free("Game");
            return seen;
        }
        var seen = Visit();
        Steps(2);
        GC.Collect();
        Assert.All(seen, s => Assert.False(s.IsAlive));
    }

    [Fact]
    public void A_drawing_has_its_own_pivot_and_is_the_same_when_read_from_the_cache()
    {
        Drawing("Tree.svg", 101, 60, "data-pivot=\"0.5 0\" data-border=\"10 0 20 0\"");
        Drawing("Tree2.svg", 101, 60, "data-pivot=\"0.5 0\" data-border=\"10 0 20 0\"");
        var (drawn, kept) = (Media.Find<Picture>("Tree")!, Media.Find<Picture>("Tree2")!);
        Assert.Single(Directory.GetFiles(DiskCache.Folder));
        foreach (var tree in (Picture[])[drawn, kept])
        {
            Assert.Equal(new Vector2(0.5f, 0), tree.Pivot);
            Assert.Equal(0.2f, tree.Border.Z / tree.PixelsPerUnit, 4);
            Assert.Equal(1.01f, tree.Size.X, 4);
            Assert.Equal(0xFF0000FFu, tree.Copy().Texture.Pixels[^5]);
            // The red half is at the top, and the rows of a texture start at the bottom.
            var (x, low, high) = ((int)tree.Part.Center.X, (int)tree.Part.Y + 2, (int)tree.Part.Top - 2);
            Assert.Equal(0u, tree.Texture.Pixels[low * tree.Texture.Width + x]);
            Assert.Equal(0xFF0000FFu, tree.Texture.Pixels[high * tree.Texture.Width + x]);
        }
    }

    [Fact]
    public void What_a_bad_disk_has_changed_is_made_again()
    {
        int Kept(int made) => DiskCache.Of("number", 1, () => made, static (file, number) => file.Write(number), static file => file.ReadInt32());
        Assert.Equal((1, 1), (Kept(1), Kept(2)));
        var path = Assert.Single(Directory.GetFiles(DiskCache.Folder));
        var whole = System.IO.File.ReadAllBytes(path);
        for (var bit = 0; bit < whole.Length * 8; bit++)
        {
            var bytes = whole.ToArray();
            bytes[bit / 8] ^= (byte)(1 << bit % 8);
            System.IO.File.WriteAllBytes(path, bytes);
            Assert.Equal(1, Kept(1));
            Assert.Equal(whole, System.IO.File.ReadAllBytes(path));
        }
    }

    [Fact]
    public void When_the_window_grows_pictures_get_more_pixels_and_stay_the_same_size()
    {
        Screen.Fill(1280, 720);
        Drawing("Sky/Cloud.svg", 100, 60, "data-border=\"10 0 20 0\"");
        Drawing("Digits.atlas/1.svg", 100, 60);
        var (cloud, digit) = (Media.Find<Picture>("Cloud")!, Media.Find<Picture>("Digits/1")!);
        Steps(2);
        Assert.Equal((75, 75), ((int)cloud.Part.Width, (int)digit.Part.Width));
        Screen.Fill(2560, 1440);
        Steps(2);
        Assert.Equal((150, 150, new Vector2(1, 0.6f), 0.2f), ((int)cloud.Part.Width, (int)digit.Part.Width, cloud.Size, cloud.Border.Z / cloud.PixelsPerUnit));
        Screen.Fill(1920, 1080);
    }

    [Fact]
    public void Names_in_an_atlas_count_only_there_and_are_sorted()
    {
        foreach (var name in (string[])["1", "2", "10"]) Drawing($"Digits.atlas/{name}.svg");
        Assert.Equal(["1", "2", "10"], Media.Find<Atlas>("Digits")!.Pictures.Select(p => p.Name));
        Assert.False(Media.TryFind<Picture>("10", out _));
        Assert.Same(Media.Find<Atlas>("Digits")!.Find("2"), Media.Find<Picture>("Digits/2"));
    }
}
