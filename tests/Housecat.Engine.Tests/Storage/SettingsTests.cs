/*
 * Tests that settings survive restarts, damage, locked files, refused writes and a killed process,
 * using real files in a temporary folder for each test. Open makes a store on that folder and
 * collects its warnings; disposing the store saves, and opening another shows what a later run
 * would find. Directories placed where the store wants to write a file make that write fail, and
 * Hold locks a file as another program might. The last test covers DataFolder itself, on disk and
 * in memory.
 */
using System.Diagnostics;
using Housecat.Engine.Storage;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Storage;

public sealed class SettingsTests : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("housecat-").FullName;
    private readonly List<string> _warnings = [];

    private string MainFile => Path.Combine(_root, "settings.json");

    public void Dispose() => Directory.Delete(_root, recursive: true);

    [Fact]
    public void Values_outlast_the_run_even_without_a_flush()
    {
        using (var test = new TestRuntime(new RuntimeOptions { DataFolder = _root }))
        {
            var settings = test.Runtime.Settings;
            settings.SetInt("wiped", 1);
            settings.DeleteAll();
            // The same key is set as a number and then as text. The later kind replaces the
            // earlier, so GetInt falls back to -1.
            settings.SetInt("kind", 3);
            settings.SetString("kind", "\"猫\"\n");
            // Plain JSON has no number for NaN, so it needs care on the way out and in. The tuples
            // below compare by Equals, under which NaN equals itself.
            settings.SetFloat("odd", float.NaN);
            settings.SetInt("gone", 1);
            settings.Delete("gone");
        }

        using var store = Open();
        Assert.Equal(
            ("\"猫\"\n", -1, float.NaN),
            (store.GetString("kind"), store.GetInt("kind", -1), store.GetFloat("odd"))
        );
        Assert.False(store.Has("gone"));
        Assert.False(store.Has("wiped"));
    }

    [Fact]
    public void A_linked_file_stays_a_link()
    {
        var elsewhere = Path.Combine(_root, "elsewhere.json");
        // The target does not exist yet, so the first save has to create it through the link.
        // Renaming a new file over the link would replace it with a plain file.
        File.CreateSymbolicLink(MainFile, elsewhere);

        foreach (var value in new[] { 1, 2 })
        {
            using var store = Open();
            store.SetInt("n", value);
        }

        Assert.Equal(elsewhere, new FileInfo(MainFile).LinkTarget);
        Assert.Contains("2", File.ReadAllText(elsewhere));
        Assert.Contains("1", File.ReadAllText(Path.Combine(_root, "settings.last-good.json")));
    }

    [Fact]
    public void A_flush_in_every_frame_allocates_nothing_and_reaches_the_disk_before_quitting()
    {
        using var store = Open();
        var frame = 0;
        // Warms up first, so that compiling and growing buffers are not counted in the measured
        // 500 rounds.
        RunTo(1000);

        Assert.Equal(0, Allocation.Of(() => RunTo(frame + 500)));
        RunTo(6000);
        // Flush does not wait for the disk, so the test has to. The store is still open here: the
        // value must arrive without the help of Dispose.
        Assert.True(
            SpinWait.SpinUntil(
                () => File.Exists(MainFile) && File.ReadAllText(MainFile).Contains("6000"),
                TimeSpan.FromSeconds(30)
            )
        );

        void RunTo(int last)
        {
            while (frame < last)
            {
                store.SetInt("frame", ++frame);
                store.Flush();
            }
        }
    }

    /// <summary>
    /// The last two cases are valid JSON but lack the store's sections, and count as damage as
    /// well.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"ints\": {\"level\": 2")]
    [InlineData("{}")]
    [InlineData("null")]
    public void A_damaged_file_is_set_aside_and_the_last_good_copy_is_used(string damage)
    {
        SaveLevel(1);
        // The second save turns the first into the last good copy, which is why level 1 comes back
        // below.
        SaveLevel(2);
        // The name is already taken, so the new damage must go to number 2 and leave this one
        // alone.
        File.WriteAllText(MainFile + ".damaged-1", "older damage");
        File.WriteAllText(MainFile, damage);

        using (var store = Open())
            Assert.Equal(1, store.GetInt("level"));
        Assert.Contains(_warnings, text => text.Contains("last good copy"));

        SaveLevel(3);
        Assert.Equal("older damage", File.ReadAllText(MainFile + ".damaged-1"));
        Assert.Equal(damage, File.ReadAllText(MainFile + ".damaged-2"));
    }

    [Fact]
    public void A_disk_that_refuses_is_reported_once_and_written_when_it_recovers()
    {
        // A directory with the name of the temporary file makes writing fail until it is deleted.
        // The next line does the same for the separate file of a new game.
        var obstacle = Directory.CreateDirectory(MainFile + ".tmp");
        var another = Directory.CreateDirectory(Path.Combine(_root, "settings.new-game.json.tmp"));
        var store = Open();
        store.SetInt("level", 1);
        store.Dispose();
        // A disposed store still takes values and writes them at Flush. This second failure must
        // not add a second warning.
        store.SetInt("level", 2);
        store.Flush();
        Assert.Single(_warnings);

        obstacle.Delete();
        another.Delete();
        store.Flush();
        Assert.Equal(2, Open().GetInt("level"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_that_was_held_at_the_start_is_kept_and_play_goes_on_from_the_last_good_copy(bool isHeldToTheEnd)
    {
        SaveLevel(1);
        SaveLevel(2);
        var newest = File.ReadAllText(MainFile);
        var obstacle = Path.Combine(_root, "settings.json.kept-1");
        // In this case the held save cannot be set aside under its new name during the first run
        // either, so that is left to a later one.
        if (isHeldToTheEnd)
            Directory.CreateDirectory(obstacle);

        // The store is disposed before the hold, so its closing save happens while the file is
        // still locked.
        using (Hold(MainFile))
        using (var store = Open())
        {
            Assert.Equal((1, StorageTrouble.OlderCopyUsed), (store.GetInt("level"), store.Trouble));
            store.SetInt("level", 10);
        }
        if (isHeldToTheEnd)
            Directory.Delete(obstacle);

        // Three runs in a row expect 10, 11 and 12, each reading what the last one saved, with no
        // trouble left over.
        for (var level = 10; level < 13; level++)
        {
            using var store = Open();
            Assert.Equal((level, StorageTrouble.None), (store.GetInt("level"), store.Trouble));
            store.SetInt("level", level + 1);
        }
        Assert.Equal(newest, File.ReadAllText(obstacle));
    }

    [Fact]
    public void A_game_begun_because_none_could_be_read_gives_way_to_the_old_one_and_is_kept()
    {
        // A single save leaves no last good copy, so with the file held there is nothing to fall
        // back on.
        SaveLevel(7);
        for (var run = 0; run < 2; run++)
        {
            using var hold = Hold(MainFile);
            using var store = Open();
            // The first run starts from 0 and the second finds the 1 saved by the first: the new
            // game is carried on in a file of its own while the old one cannot be read.
            Assert.Equal((run, StorageTrouble.Unread), (store.GetInt("level"), store.Trouble));
            store.SetInt("level", run + 1);
            if (run == 0)
                continue;

            // Only the second run gets here. The lock goes while the store is open, so the store
            // has to notice by itself that the old game can be read again.
            hold.Dispose();
            store.Flush();
            Assert.True(
                SpinWait.SpinUntil(() => store.Trouble == StorageTrouble.OldGameWaits, TimeSpan.FromSeconds(30))
            );
        }

        using (var store = Open())
        {
            // The old game wins at the next start, and the new one, at level 2, is kept under
            // another name.
            Assert.Equal((7, StorageTrouble.OldGameBack), (store.GetInt("level"), store.Trouble));
            store.SetInt("level", 8);
        }
        using var next = Open();
        Assert.Equal((8, StorageTrouble.None), (next.GetInt("level"), next.Trouble));
        Assert.Contains("2", File.ReadAllText(Path.Combine(_root, "settings.new-game.json.kept-1")));
    }

    [Fact]
    public void A_file_that_turns_up_later_is_not_overwritten()
    {
        var store = Open();
        store.SetInt("level", 1);
        // Appears after the store has opened and found nothing, so Dispose must look again before
        // it writes.
        File.WriteAllText(MainFile, """{"ints":{"level":7},"floats":{},"texts":{}}""");
        store.Dispose();

        Assert.Equal(7, Open().GetInt("level"));
    }

    [Fact]
    public void A_damaged_file_in_a_locked_folder_is_set_aside_once_that_can_be_done()
    {
        File.WriteAllText(MainFile, "{");
        var obstacle = Directory.CreateDirectory(MainFile + ".damaged-1");
        var store = Open();
        // Setting the damaged file aside failed while opening. With the way clear, the save in
        // Dispose has to do it first, or the damaged text would be lost.
        obstacle.Delete();
        store.SetInt("level", 1);
        store.Dispose();

        Assert.Equal(1, Open().GetInt("level"));
        Assert.Equal("{", File.ReadAllText(obstacle.FullName));
    }

    [Fact]
    public void What_only_a_later_version_knows_is_kept_in_a_copy()
    {
        // The store does not know "flags" and would drop it when saving. It reads what it knows
        // and keeps the whole text in a copy.
        const string Later = """{"ints":{"level":1},"floats":{},"texts":{},"flags":{"isGrey":true}}""";
        File.WriteAllText(MainFile, Later);
        using (var store = Open())
        {
            Assert.Equal((1, StorageTrouble.FromLaterVersion), (store.GetInt("level"), store.Trouble));
            store.SetInt("level", 2);
        }

        Assert.Equal(StorageTrouble.None, Open().Trouble);
        Assert.Equal(Later, File.ReadAllText(MainFile + ".kept-1"));
    }

    [Fact]
    public void Killing_the_process_while_it_saves_never_damages_the_store()
    {
        for (var round = 0; round < 6; round++)
        {
            // The other process enters through Program.Main, which hands the folder to
            // EndlessSaver.Run.
            var start = new ProcessStartInfo(
                "dotnet",
                [typeof(EndlessSaver).Assembly.Location, nameof(EndlessSaver), _root]
            )
            {
                RedirectStandardOutput = true,
            };
            using var saver = Process.Start(start)!;
            // The line is printed only after the long text has been saved once, so from here on a
            // complete file must exist.
            Assert.Equal("saving", saver.StandardOutput.ReadLine());
            // Waits of 5, 12 and so on up to 40 ms let the kill land at different points of a
            // write.
            Thread.Sleep(5 + round * 7);
            saver.Kill();
            saver.WaitForExit();

            // A cut-off file would give a shorter text or fall back with a warning, and both are
            // ruled out here.
            Assert.Equal(EndlessSaver.TextLength, Open().GetString("text").Length);
            Assert.Empty(_warnings);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Other_files_behave_alike_on_disk_and_in_memory(bool isOnDisk)
    {
        // Without a path the folder lives in memory, and the same steps must give the same
        // results.
        var folder = new DataFolder(isOnDisk ? _root : null);
        folder.WriteText("Logs/b.txt", "one");
        folder.AppendText("Logs/b.txt", "two");
        // Appending nothing still creates the file: it reads as empty text, whereas a missing one
        // gives null.
        folder.AppendText("Logs/a.txt", "");
        Assert.Equal("onetwo", folder.ReadText("Logs/b.txt"));

        Assert.Equal("", folder.ReadText("Logs/a.txt"));
        Assert.Null(folder.ReadBytes("Logs/c.txt"));
        // The path climbs out of the folder, which must be refused in memory as well.
        Assert.Throws<ArgumentException>(() => folder.WriteText("Logs/../../outside", ""));
    }

    /// <summary>As another program would that lets nobody else read the file.</summary>
    private static FileStream Hold(string file) => File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);

    private SettingsStore Open() => new(new DataFolder(_root), _warnings.Add);

    /// <summary>
    /// Saves by disposing, as a short run of the game would. A second call makes the first one's
    /// file the last good copy.
    /// </summary>
    private void SaveLevel(int level)
    {
        using var store = Open();
        store.SetInt("level", level);
    }
}
