/*
 * Sets up one scene in which cards can be called up by name, seen, and sent away again. The
 * constructor brings the game to a quiet state and looks up the panels of the cards and of the
 * fixtures, which are the things that stay on the screen. A test then goes through CallUp, some
 * running time, Draw, a look at ShownCards and CoveredFixtures, and Clear. Both of these
 * properties judge panels by IsSeen, and the second also compares their boxes on the screen.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Desktop.OpenGL;
using Housecat.Engine;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Hud.Pause;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Hud.Watch;
using Housecat.Walkthroughs;

namespace Housecat.Desktop.Tests.Cards;

/// <summary>
/// Granny's house with everybody frozen, the watch open and Granny after the cat, in which any card can be called up.
/// </summary>
internal sealed class CardPictures : TestGame
{
    private readonly Chase _chase;
    private readonly GlDevice _device;
    private readonly CardStage _stage;
    private readonly CatWatchPC _watch;
    /// <summary>
    /// The names here, in Names and in the cases of CallUp must agree. A name without a case calls
    /// up nothing, and no exception tells of it.
    /// </summary>
    private readonly (string Name, Panel Panel)[] _cards;
    private readonly (string Name, Panel Panel)[] _fixtures;

    /// <summary>
    /// Needs a runtime that draws with a GlDevice, or the cast throws. The player lands and the
    /// watch is answered before the panels are looked up.
    /// </summary>
    public CardPictures(Runtime runtime)
        : base(runtime, SceneType.GrannyHouseScene)
    {
        _device = (GlDevice)runtime.Graphics.Device;
        runtime.Settings.SetInt(RateUsPopup.AnsweredKey, 1);
        DrawnAt(30);
        Player.Ready().Land();
        AnswerWatch();
        Player.Wait(2);

        var actors = Scene.Require<ActorsContainer>();
        actors.SetActorsActivity(false);
        // The chase is added before LinkActors is called, so that it is there to be linked.
        _chase = new SceneObject("Granny on the run", actors.SceneObject).Add(new Chase());
        actors.LinkActors();

        (_stage, _watch) = (Scene.Require<CardStage>(), Scene.Require<CatWatchPC>());
        var pause = Scene.Require<PCInputListener>().menuButton;
        _cards =
        [
            ("Message", _watch._transmissionTaskScreen.panelRT),
            ("Task done", Any<TaskInfoPanel>().Require<Panel>()),
            ("Task complete", Any<TaskCompletePopup>().GetInChildren<Image>(includeInactive: true)!.Panel),
            (Question, Any<RateUsPopup>().GetInChildren<Image>(includeInactive: true)!.Panel),
            ("Who got you", Any<InfoPanelHUD>()._canvasHUD.SceneObject.Require<Panel>()),
            ("Save trouble", Any<SaveNotice>()._banner.Panel),
        ];
        _fixtures =
        [
            ("the watch", _watch._screenOn.SceneObject.Require<Panel>()),
            ("the list", _watch._taskScreen.taskBackgroundRT),
            ("the pause button", pause.Require<Panel>()),
            ("the hunter", Any<HunterBadge>()._badge.Require<Panel>()),
        ];
    }

    /// <summary>Anything else takes its place.</summary>
    public const string Question = "Like the game";

    /// <summary>What can be called up, in the order of the pictures.</summary>
    public static IReadOnlyList<string> Names { get; } =
    ["Message", "Task done", "Task complete", Question, "Who got you", "Save trouble"];

    /// <summary>
    /// Evaluated anew at each enumeration, so it tells the state at that moment and not at the time
    /// of the call.
    /// </summary>
    public IEnumerable<string> ShownCards => _cards.Where(card => IsSeen(card.Panel)).Select(card => card.Name);

    /// <summary>Whatever stays on the screen, and is partly hidden by a card.</summary>
    public IEnumerable<string> CoveredFixtures =>
        from card in _cards
        where IsSeen(card.Panel)
        from fixture in _fixtures
        where IsSeen(fixture.Panel) && Overlap(BoxOf(card.Panel), BoxOf(fixture.Panel))
        select $"{card.Name} over {fixture.Name}";

    public void CallUp(string name)
    {
        var task = Quests.InProgressPhaseTasks[0];
        // The chase's routine ends at once, so its running status is set by hand before each card.
        _chase.Status = ActionStatus.Running;
        switch (name)
        {
            case "Message":
                // Picks a phase that has a picture, so that the message is shown with one. It
                // throws if there is no such phase.
                _watch.PlayTransmission(Quests.AllQuestPhases.First(phase => phase.TransmissionImage is not null));
                break;
            case "Task done":
                Any<TaskInfoPanel>().Fill(task);
                // The panel is filled before it asks for the stage, so that it has its text when
                // it appears.
                _stage.Ask(Any<TaskInfoPanel>(), CardRank.News, readingTime: 3);
                break;
            case "Task complete":
                Any<TaskCompletePopup>().RewardButton.SceneObject.SetActive(false);
                Any<TaskCompletePopup>().Show("Clunk! The bolts slide back, one after another.", TaskIcons.Safe, 19);
                break;
            case Question:
                Any<RateUsPopup>().Show();
                break;
            case "Who got you":
                Any<InfoPanelHUD>().Tell("Granny got you!\nThings go back in place. Tasks stay done.", seconds: 12);
                break;
            case "Save trouble":
                _stage.Ask(Any<SaveNotice>(), CardRank.News, readingTime: 12);
                break;
        }
    }

    /// <summary>Sends all cards away.</summary>
    public void Clear()
    {
        // The message is not dismissed like the others. It is hurried, hurried again a frame
        // later, and then given up to 12 seconds to end.
        _watch.HurryTransmission();
        RunFrames();
        _watch.HurryTransmission();
        RunUntil(() => !_watch.IsTransmissionPlaying, withinSeconds: 12);
        // Each card is dismissed whether or not it is up, so the caller need not say which one was
        // called. The second at the end gives them time to go before the next card.
        foreach (var card in new ICard[] { Any<TaskInfoPanel>(), Any<TaskCompletePopup>(), Any<RateUsPopup>() })
            _stage.Dismiss(card);
        _stage.Dismiss(Any<InfoPanelHUD>());
        _stage.Dismiss(Any<SaveNotice>());
        RunSeconds(1);
    }

    /// <summary>
    /// This is a switch: a second call ends the pause, which is how Resume uses it.
    /// </summary>
    public void Pause() => Any<PauseServicePC>().SwitchPause();

    public void Resume()
    {
        Pause();
        // Freezes everybody again, so that they stand still whatever the end of the pause did to
        // them.
        Scene.Require<ActorsContainer>().SetActorsActivity(false);
    }

    public ImageTexture Draw(int width, int height)
    {
        _device.Resize(width, height);
        // Two frames are run at the new size before the pixels are read. They go straight to the
        // runtime, because RunFrame below leaves out the drawing.
        for (var frame = 0; frame < 2; frame++)
            Runtime.RunFrame(1f / Runtime.Time.TargetFrameRate);
        return Runtime.Graphics.ReadPixels();
    }

    /// <summary>
    /// Time that passes between pictures need not be drawn, which saves work in long waits.
    /// </summary>
    protected override void RunFrame() => Runtime.RunFrame(1f / Runtime.Time.TargetFrameRate, draw: false);

    private T Any<T>()
        where T : class => Scene.Require<T>(includeInactive: true);

    /// <summary>
    /// A panel is seen if its nearest canvas is enabled and nothing from the panel up to the root
    /// hides it. Being inactive, an X scale below 0.01 or a group's alpha below 0.01 hides it at
    /// any level. So a full-size panel under a parent with alpha 0 is not seen. Each level is
    /// judged by itself; the values are not multiplied.
    /// </summary>
    private static bool IsSeen(Panel panel)
    {
        if (panel.GetInParent<Canvas>() is not { Enabled: true })
            return false;
        for (var at = panel.Transform; at is not null; at = at.Parent)
            if (
                !at.SceneObject.IsActiveSelf
                || at.LocalScale.X < 0.01f
                || at.SceneObject.Get<UiGroup>() is { Alpha: < 0.01f }
            )
                return false;
        return true;
    }

    /// <summary>
    /// Carries two opposite corners through the transform, which gives the right box as long as the
    /// panel is not rotated. A rect from (-50, -20) with size (100, 40), at scale 2 and position
    /// (300, 200), has corners (200, 160) and (400, 240), so its box is 200 by 80.
    /// </summary>
    private static Rect BoxOf(Panel panel)
    {
        var low = panel.Transform.TransformPoint(new(panel.Rect.Min, 0)).AsVector2();
        var high = panel.Transform.TransformPoint(new(panel.Rect.Min + panel.Rect.Size, 0)).AsVector2();
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>
    /// The comparisons are strict, so boxes that only share an edge do not overlap: one that ends
    /// at X 100 is clear of one that starts there.
    /// </summary>
    private static bool Overlap(Rect one, Rect other) =>
        one.Min.X < other.Max.X && other.Min.X < one.Max.X && one.Min.Y < other.Max.Y && other.Min.Y < one.Max.Y;

    /// <summary>
    /// Makes Granny the hunter without moving anybody: the action has no steps, and its own
    /// transform serves as the head.
    /// </summary>
    private sealed class Chase : ActorAction, ICatPursuit
    {
        public string Hunter => "Granny";

        public Transform HunterHead => Transform;

        protected override IEnumerator<Wait> OnPerformAction()
        {
            yield break;
        }
    }
}
