namespace Client.Tests.Core.Repository;

public class DiskStorageTests
{
    [Fact]
    public void Files_lie_in_the_players_folder()
    {
        using var game = new GameLoop();
        game.Run(() =>
        {
            Assert.Null(DiskStorage.Read("cache/deep/picture"));
            Assert.Equal("", DiskStorage.ReadText("note"));

            DiskStorage.Write("cache/deep/picture", [1, 2]);
            DiskStorage.Write("cache/deep/picture", [3]);
            Assert.Equal([3], DiskStorage.Read("cache/deep/picture"));
            Assert.True(File.Exists(Path.Combine(game.Profile.Folder, "cache", "deep", "picture")));

            DiskStorage.WriteText("note", "Füße");
            Assert.Equal("Füße", DiskStorage.ReadText("note"));
            Assert.Throws<DirectoryNotFoundException>(() => DiskStorage.WriteText("nowhere/note", ""));

            DiskStorage.Remove("note");
            DiskStorage.Remove("note");
            Assert.False(DiskStorage.Exists("note"));
        });
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_reported_and_nothing_more()
    {
        using var game = new GameLoop();
        var errors = new List<LogLine>();
        game.Log.Written += errors.Add;
        game.Run(() =>
        {
            DiskStorage.Write("file", []);
            DiskStorage.Write("file/below", [1]);
        });
        Assert.Contains(errors, line => line.Level == LogLevel.Error);
    }
}
