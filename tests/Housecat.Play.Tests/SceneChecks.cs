using Housecat.Content;
using Housecat.Dev.Checks;
using Housecat.Dev.Sessions;
using Housecat.Game.Core.SceneLoading;

namespace Housecat.Play.Tests;

public sealed class SceneChecks
{
    public static TheoryData<SceneType> Scenes => [.. SceneCatalogue.Types];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void The_developers_check_finds_nothing(SceneType scene) =>
        Assert.Equal("", string.Join('\n', SceneCheck.Run(scene).Problems));

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_minute_of_random_play_breaks_nothing(SceneType scene) =>
        Assert.Null(Soak.Run(scene, seed: 1, minutes: 1));
}
