/*
 * Tests the update service with callbacks that append their name to one shared string, so that
 * after some frames the string shows which of them ran and in what order. Register creates a
 * handle and ties a regular update to it, and that same handle is needed to remove the update.
 */
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Tests.Application;

public sealed class PersistentUpdateTests : IDisposable
{
    private readonly FixtureGame _game = new();
    private string _calls = "";

    private PersistentUpdateService Updates => _game.Service<PersistentUpdateService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Removing_a_callback_moves_the_last_one_into_its_place_and_a_second_registration_is_ignored()
    {
        var (a, b, _) = (Register("A"), Register("B"), Register("C"));
        Updates.RegisterUpdate(PersistentUpdateType.Regular, () => _calls += "b", b);
        // C moves into the first place, which leaves C, B. Removing b from the Late list below
        // must not touch its regular update.
        Updates.RemoveUpdate(PersistentUpdateType.Regular, a);
        Updates.RemoveUpdate(PersistentUpdateType.Late, b);

        _game.RunFrames();

        Assert.Equal("CB", _calls);
    }

    [Fact]
    public void A_handle_from_before_a_load_neither_runs_nor_removes_a_newcomer()
    {
        var old = Register("old");
        _game.Reload();
        Register("new");
        Updates.RemoveUpdate(PersistentUpdateType.Regular, old);
        // Drops whatever was written during the reload, so that only the frames below count.
        _calls = "";

        _game.RunFrames();

        Assert.Equal("new", _calls);
    }

    [Fact]
    public void A_full_list_refuses_and_says_so()
    {
        // The capacity is set before OnInitialize runs again; with room for two, C is refused.
        Updates._regularCapacity = 2;
        Updates.OnInitialize();
        foreach (var name in "ABC")
            Register($"{name}");

        _game.RunFrames();

        Assert.Equal("AB", _calls);
        Assert.Contains("[PersistentUpdateService] Updates of type Regular exceed maximum count", _game.Messages);
    }

    private UpdateHandle Register(string name)
    {
        var handle = Updates.CreateUpdateHandle(Updates);
        Updates.RegisterUpdate(PersistentUpdateType.Regular, () => _calls += name, handle);
        return handle;
    }
}
