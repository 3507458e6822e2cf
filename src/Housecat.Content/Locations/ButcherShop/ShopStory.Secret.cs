/*
 * Builds the ending: the puzzles that open the vault, the breaking of the trophy inside it, and
 * the party. CrackTheVault returns its vault door point, which ToppleTheTrophy takes and sets once
 * more, so the two must be called in that order. Celebrate comes last, since it clears away the
 * podium on which the trophy stood. As elsewhere in the story, points are registered on the Story
 * and errands set them when they are finished.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.Quests.Tasks.Locks;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.ButcherShop;

// The end of the game.
public static partial class ShopStory
{
    /// <summary>
    /// Returns the point that opens the vault, so that the next phase can set the same point
    /// instead of registering a second one for the same door.
    /// </summary>
    private static ScenePoint CrackTheVault(Story story)
    {
        // Set by the opening errand, which shows no card, so the way to the plugs is clear before
        // the first puzzle is asked for.
        var denOpen = story.Point("Butcher's den open", Sliding<DenDoorTag>());
        var plugged = story.Point(
            "Den plugged in",
            new ScenePointUpdateRigidbodyAttacher { _attacherTags = [typeof(SecretRoomPlugTag)] }
        );
        // Works only the switches tagged WinningSwitchTag. There are five bulbs and one lever too
        // many, so working every lever would include one that doesn't belong to the solution.
        var lit = story.Point(
            "Den lit",
            // The bulbs don't listen to their switches at first.
            new ScenePointUpdatePhysicController { _controllerTags = [typeof(WinningSwitchTag)], realizeDelay = 0.4f }
        );
        var typed = story.Point("Vault password typed", new ScenePointUpdatePasswordLogic());
        // Separate from typed: that one restores the keypad, this one slides the door. The
        // password errand sets both, and only typed passes atOnce: false.
        var open = story.Point("Vault open", Sliding<VaultDoorTag>());

        // Each step has one result of its own, so a player who has matched the plugs but not lit
        // the bulbs keeps the plugs and nothing further on.
        story.Phase(
            "The butcher's secret",
            CatPersona.SkinnyHarbeck,
            "Harbeck. The octopuses have talked. Behind their sailing boat is a room, and behind that is the Golden Sausage. Nine lives I've waited for this.",
            [
                new Errand("Hoist the sailing boat", new TaskLevelStart()).Sets(denOpen),
                .. Paying(
                    chapter: 19,
                    new Errand("Match the plugs", new TaskButcherElectroPlugsCorrect())
                        .Shown(
                            TaskIcons.Spanner,
                            "Behind the octopuses' sailing boat, somebody has mixed everything up."
                        )
                        .Hint<SecretRoomPlugTag>()
                        .Sets(plugged, atOnce: false),
                    new Errand("Light all five bulbs", new TaskButcherLightGame())
                        .Shown(TaskIcons.Bulb, "Five bulbs by the plugs, and one lever too many.")
                        .Hint<CurretLightBulbTriggerTag>()
                        .Sets(lit, atOnce: false),
                    new Errand("Guess the password", new TaskEnterCorrectPassword())
                        .Shown(TaskIcons.Safe, "The keypad wants four numbers. You have walked past them all day.")
                        .Hint<PasswordHintTag>()
                        .Sets(typed, atOnce: false)
                        .Sets(open)
                        .Cheers("Clunk! The bolts slide back, one after another.")
                ),
            ]
        );
        return open;
    }

    /// <summary>
    /// Takes the point returned by CrackTheVault. Both of its own points are registered inside the
    /// arguments, the glass before the trophy, and so before Phase is called. Setting the door and
    /// lifting the glass in the opening errand means the trophy can be reached and broken by the
    /// time its card appears.
    /// </summary>
    private static void ToppleTheTrophy(Story story, ScenePoint vaultOpen) =>
        story.Phase(
            "Best banger in town",
            CatPersona.ScratchyBrenvia,
            "Brenvia. Stand back, I'll lift the glass. It's priceless, it's fragile, and it's right at the edge of something. You were born for this, kitten.",
            [
                // The trophy mustn't be broken before it is asked for. In older saves the door is still shut.
                new Errand("Get the door", new TaskLevelStart())
                    .Sets(vaultOpen)
                    .Sets(story.Point("Trophy's glass lifted", Hiding<TrophyGlassTag>())),
                .. Paying(
                    chapter: 19,
                    new Errand("The Golden Sausage", Breaking<TrophyTag>())
                        .Shown(TaskIcons.Sausage, "On the podium in the vault. Be yourself.")
                        .Hint<TrophyTag>()
                        .Sets(story.Point("Golden Sausage gone", Hiding<TrophyTag>()), atOnce: false)
                        .Cheers("Plaster! It was plaster all along. Still: what a crash.")
                ),
            ]
        );

    /// <summary>
    /// Uses two teleports as curtains. The first hides the podium going and the guests coming; the
    /// second hides the change to the closing scene.
    /// </summary>
    private static void Celebrate(Story story)
    {
        var party = story.Point("Party", Showing<PartyTag>());
        // Goes with the party in a single errand, so the guests never stand around the empty
        // podium.
        var cleared = story.Point("Podium cleared away", Hiding<PodiumTag>());
        var finale = story.Point("Finale", Showing<FinaleTag>());

        // Hides what WelcomeTag marks at the moment finale shows what FinaleTag marks. One set of
        // guests takes the other's place, so the two points need the same delay, or there would be
        // both sets or none for a while.
        var turned = story.Point("Guests turned round", Hiding<WelcomeTag>());

        // The guests arrive, and later turn round, while a teleport has the screen dark.
        party.realizeDelay = cleared.realizeDelay = finale.realizeDelay = turned.realizeDelay = 0.5f;
        // Then gives each errand its teleport: to Vault.Threshold as the party begins, and to
        // Vault.Enthroned once the cat has reached the throne. A new change that the player
        // shouldn't see happen needs the same half-second delay and a place in one of these two
        // errands.
        story.Phase(
            "Top cat",
            CatPersona.FluffyTamsel,
            "We heard that from the clubhouse! The house, the garage, the street, and now this. No cat has ever broken so much. Shut your eyes. No peeking...",
            [
                new Errand("Shut your eyes", new TaskLevelStart())
                    .Then(new AwardTeleport { _teleportPointOrdinalNumber = Vault.Threshold })
                    .Sets(cleared)
                    .Sets(party),
                .. Paying(
                    chapter: 30,
                    // The cat may be passing where the throne will stand as the party begins.
                    new Errand("Take your throne", Reaching(AreaZoneType.HighestPoint, onlyOnEntry: true))
                        .Shown(TaskIcons.Star, "Everyone came! Jump on to the throne in the vault.")
                        .Hint<ThroneHintTag>()
                        .Then(new AwardTeleport { _teleportPointOrdinalNumber = Vault.Enthroned })
                        .Sets(turned)
                        .Sets(finale)
                ),
            ]
        );
    }
}
