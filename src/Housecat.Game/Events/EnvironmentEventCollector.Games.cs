/*
 * Relays the progress and results of games, toys and the piano to the hub. The light game belongs
 * to the butcher shop group, the pipes to the outside group and the rest to the house group, so
 * each share goes quiet with its own group. Single games are wired through One, which ignores
 * further copies, while cubes, piano keys and pipe slots go through All.
 */
using Housecat.Game.Props.Basketballs;
using Housecat.Game.Props.Computers.Games;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.MemoryGames;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Props.MouseGames;
using Housecat.Game.Props.Pianos;
using Housecat.Game.Props.Pipes;
using Housecat.Game.Props.Robots;
using Housecat.Game.Props.SmartCubes;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnButcherGameLightsCompleted;
    public event Action<int>? OnBasketBallScored;
    public event Action<PetRobotEmotion>? OnRobotEmotionChanged;
    public event Action<int>? OnMoleHunterEnd;
    public event Action? OnMousesCatch;
    public event Action? OnMemoryGameSequenceEnd;
    public event Action<ChainQuest>? OnSmartCubeChainCompleted;
    public event Action<PianoKey>? OnPianoKeyPressed;

    [Uncalled]
    public event Action? OnDinoGameStart;
    public event Action<int>? OnDinoGameEnd;
    public event Action<PipeSlot>? OnPipeSlotFlow;

    /// <summary>
    /// OnAllBulbsLight reaches listeners as OnButcherGameLightsCompleted, so follow both names when
    /// tracing it.
    /// </summary>
    private void WireLightGame(PropWiring wire) =>
        wire.One<LightGameLogic>(prop => prop.OnAllBulbsLight += () => wire.To(OnButcherGameLightsCompleted)?.Invoke());

    /// <summary>
    /// The two searches are independent: a scene with a score counter but no robot still relays the
    /// score.
    /// </summary>
    private void WireBasketballAndRobot(PropWiring wire)
    {
        wire.One<BasketballScoreCounter>(prop =>
            prop.OnBallChecked += score => wire.To(OnBasketBallScored)?.Invoke(score)
        );
        wire.One<PetRobot>(prop => prop.OnEmotionChanged += emotion => wire.To(OnRobotEmotionChanged)?.Invoke(emotion));
    }

    private void WireGamesAndPiano(PropWiring wire)
    {
        wire.One<MoleHunter>(prop => prop.OnMoleHunterEnd += score => wire.To(OnMoleHunterEnd)?.Invoke(score));
        wire.One<MouseLauncher>(prop => prop.OnMousesCatch += () => wire.To(OnMousesCatch)?.Invoke());
        wire.One<MemoryGame>(prop => prop.OnSequenceEnd += () => wire.To(OnMemoryGameSequenceEnd)?.Invoke());
        // Each cube in play gets its own handler, so if three cubes raise OnChainCompleted, the
        // hub event is raised three times.
        wire.All<SmartCube>(prop =>
            prop.OnChainCompleted += chain => wire.To(OnSmartCubeChainCompleted)?.Invoke(chain)
        );
        wire.All<PianoKey>(prop => prop.OnKeyPressed += key => wire.To(OnPianoKeyPressed)?.Invoke(key));
    }

    /// <summary>
    /// The game is wired even if it is hidden on entry. One then takes the first match found,
    /// hidden or not, so an active copy gets no preference over a hidden one.
    /// </summary>
    private void WireDinoGame(PropWiring wire)
    {
        wire.One<DinoGameLogic>(
            prop => prop.OnGameStart += () => wire.To(OnDinoGameStart)?.Invoke(),
            inactiveToo: true
        );
        wire.One<DinoGameLogic>(
            prop => prop.OnGameEnd += score => wire.To(OnDinoGameEnd)?.Invoke(score),
            inactiveToo: true
        );
    }

    private void WirePipes(PropWiring wire) =>
        wire.All<PipeSlot>(prop => prop.OnFlow += slot => wire.To(OnPipeSlotFlow)?.Invoke(slot), inactiveToo: true);
}
