using System.IO.Compression;
using Game.Flow.Server;

namespace Game.Tests.Flow.Server;

public class PackageTests : ConnectedTest
{
    static DownloadService Download => ServiceLocator.Resolve<DownloadService>()!;
    static DownloadSettings Stored => DownloadSettings.Instance;
    static string PathOfPage => new Uri(Download.CurrentHtmlFile()).LocalPath;

    [Fact]
    public void Newer_pages_come_with_the_session_and_the_built_in_ones_stand_in()
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        Assert.Equal(Path.Combine(App.DataFolder, $"parents_{Stored.DownloadedActiveFileHash.Value}", "index.html"), PathOfPage);
        Assert.Contains("<html>", File.ReadAllText(PathOfPage));
        Assert.Contains("<html>", Stored.IndexVideoPlayer.Value);

        File.Delete(PathOfPage);
        Assert.StartsWith(App.MediaFolder, PathOfPage);
        Assert.True(File.Exists(PathOfPage));
        Assert.Equal("", Stored.DownloadedActiveFileHash.Value);
    }

    [Theory]
    [InlineData("strangers_0123456789abcdef0123456789abcdef.zip")]
    [InlineData("parents_..%2f..%2fhome.zip")]
    [InlineData("parents_0123456789abcdef0123456789abcdeX.zip")]
    [InlineData("parents.zip")]
    public void A_name_that_is_not_ours_never_becomes_a_path(string name)
    {
        Server.OffersPackage = false;
        Start(full: false);
        UntilAt(TinyRoad.First);
        var failed = 0;
        Download.DownloadFile(new($"{Server.Address}files/{name}"));
        Download.OnDownloadFail += () => failed++;
        Assert.Equal(0, failed);
        Steps(2);
        Assert.Equal(1, failed);
        Assert.Empty(Directory.GetDirectories(App.DataFolder));
    }

    [Fact]
    public void A_package_replaces_its_folder_whole_or_not_at_all()
    {
        var folder = Path.Combine(App.DataFolder, "pages", "parents");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "old.html"), "old");
        Assert.ThrowsAny<IOException>(() => ZipPackage.Unpack(Zip("new.html", "../../outside.html"), folder));
        Assert.Equal(["old.html"], Directory.GetFiles(folder).Select(Path.GetFileName));
        Assert.Empty(Directory.GetFiles(App.DataFolder, "outside.html", SearchOption.AllDirectories));
        ZipPackage.Unpack(Zip("new.html"), folder);
        Assert.Equal(["new.html"], Directory.GetFiles(folder).Select(Path.GetFileName));
        Assert.Single(Directory.GetDirectories(Path.GetDirectoryName(folder)!));
    }

    [Theory]
    [InlineData(1, 120_000_000)]
    [InlineData(30_000, 1)]
    [InlineData(2, long.MaxValue)]
    public void A_package_that_would_fill_the_disk_is_refused(int files, long size)
    {
        var folder = Path.Combine(App.DataFolder, "parents");
        Assert.Throws<InvalidDataException>(() => ZipPackage.Unpack(ListOf(files, size), folder));
        Assert.Empty(Directory.GetFileSystemEntries(App.DataFolder, "parents*"));
    }

    /// <summary>Only the list at the end of a zip: the sizes in it are what its maker says.</summary>
    static byte[] ListOf(int files, long size)
    {
        using var memory = new MemoryStream();
        using var list = new BinaryWriter(memory);
        for (var i = 0; i < files; i++)
        {
            list.Write(0x02014b50);
            list.Write(new byte[20]);
            // The size follows behind the name, where it has room.
            list.Write(uint.MaxValue);
            list.Write((short)1);
            list.Write((short)12);
            list.Write(new byte[14]);
            list.Write('a');
            list.Write((short)1);
            list.Write((short)8);
            list.Write(size);
        }
        var length = (int)memory.Length;
        list.Write(0x06054b50);
        list.Write(0);
        list.Write((short)files);
        list.Write((short)files);
        list.Write(length);
        list.Write(0);
        list.Write((short)0);
        return memory.ToArray();
    }

    static byte[] Zip(params string[] names)
    {
        using var memory = new MemoryStream();
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create, true))
            foreach (var name in names)
                using (var entry = zip.CreateEntry(name).Open()) entry.WriteByte(65);
        return memory.ToArray();
    }
}
