/*
 * Builds the chapters set in the cold room and the attic: freezing the shop, playing in the snow,
 * thawing the octopus and taking him home. The methods follow one pattern: they register scene
 * points on the Story, then add phases whose errands name those points through Sets, so that
 * finishing an errand changes the shop. Chapters 16, 17 and 18 lean on each other, since the snow
 * needs the freezer, the ice is in the cold room, and the octopus must be loose before he can be
 * carried. AddBackSideTasks adds optional tasks that stand outside this chain.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Snow;
using Housecat.Game.Quests.ScenePoints.Animals;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.ScenePoints.Placing;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Breaking;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Fires;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Shooting;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.ButcherShop;

// The cold room and the octopuses. What can be done only once is out of reach until it is asked for.
public static partial class ShopStory
{
    /// <summary>Degrees: the thermostat's last notch, the only one that is cold enough.</summary>
    private const float Coldest = -24;

    /// <summary>
    /// Adds two phases, both under chapter 16. The second relies on the snow that the first one's
    /// last changes bring, so the two calls to Phase have to stay in this order.
    /// </summary>
    private static void FreezeTheShop(Story story)
    {
        // Carried by the opening errand and not by one the player works at, so that the cold room
        // is reachable before the freezer errands ask for it.
        var doorsOpen = story.Point("Cold room unlocked", Opening<FridgeDoor>());
        var freezerOn = story.Point(
            "Freezer on",
            new ScenePointUpdateButtonLinear { _buttonTags = [typeof(FreezerOnTag)] }
        );
        // Uses the dial's last notch, -24, though the errand asks only for less than -19. The
        // point therefore lands five degrees past the goal and cannot leave the errand's condition
        // unmet.
        var turnedDown = story.Point(
            "Freezer turned down",
            new ScenePointUpdateFridgeTemperature { targetTemperature = Coldest }
        );
        // Kept apart from turnedDown although one errand sets both: turnedDown repeats what the
        // player did to the dial and passes atOnce: false, while the snow is an extra result and
        // is set without it.
        var winter = story.Point("Winter in the cold room", Showing<WinterTag>());

        // The wire errand sits outside Paying and has neither card text nor hint, as it asks
        // nothing of the player and only carries doorsOpen. The three errands spread in after it
        // run from switch to dial to food. The raid sets no point, because the food that is taken
        // or eaten is its whole result.
        story.Phase(
            "The big freeze",
            CatPersona.ScratchyBrenvia,
            "Brenvia. I've chewed through a wire, and the kitchen's steel doors are open. There's a dial in there that he has marked NEVER. You know what to do.",
            [
                new Errand("Chew the wire", new TaskLevelStart()).Sets(doorsOpen),
                .. Paying(
                    chapter: 16,
                    new Errand("Start the freezer", new TaskActivateFridge())
                        .Shown(TaskIcons.Fridge, "The cold room has a yellow switch. Its red end is off for a reason.")
                        .Hint<FridgePlugTag>()
                        .Sets(freezerOn, atOnce: false),
                    new Errand("Go below -19", new TaskChangeFridgeTemperature())
                        .Shown(TaskIcons.Snow, "The freezer's blue dial goes lower than anybody ought to.")
                        .Hint<FridgeControllerTag>()
                        .Sets(turnedDown, atOnce: false)
                        .Sets(winter)
                        .Cheers("So that's why not. It's snowing. Indoors."),
                    new Errand(
                        "Raid the cold room",
                        Leaving<FridgeItemTag>(AreaZoneType.FreezeRoom, typeof(ColdMeatTag))
                    )
                        .Shown(TaskIcons.Fish, "Take anything good to eat out of there, or eat it on the spot.")
                        .Hint<FridgeItemTag>()
                ),
            ]
        );
        // Registers no points, since snowballs leave nothing behind that the story has to put
        // back. The counts differ on purpose of play: two snowballs are rolled but three hits are
        // wanted, so at least one more must be rolled, which is why the second card says to rub up
        // more snow.
        story.Phase(
            "Snow day",
            CatPersona.FluffyTamsel,
            "You made it SNOW? I'd come and see, but I'd never be found again. Are those snowmen looking at you? I wouldn't stand for that.",
            Paying(
                chapter: 16,
                new Errand("Roll snowballs", new TaskCreateSnowballs())
                    .Shown(TaskIcons.Snowball, "Cold-room snow is just right for it. Dig your claws in, and rub.")
                    .Times(2)
                    .Hint<SnowdriftHintTag>(),
                new Errand("Pelt the snowmen", new TaskSnowballsHitAim())
                    .Shown(TaskIcons.Snow, "They're staring at you, in the cold room. Rub up some more snow!")
                    .Times(3)
                    .Hint<SnowballsAimTag>()
            )
        );
    }

    /// <summary>
    /// Adds chapter 17 as a chain of tools: the attic case gives the lighter, the lighter melts the
    /// ice, and only then can the octopus be pulled out. Reordering the errands would ask for fire
    /// before the player has been sent to find it.
    /// </summary>
    private static void SaveTheOctopus(Story story)
    {
        // One press of the attic button leads to both this point and the next: the case gives up
        // the lighter, and the hatch gives a short way back down to the ice.
        var caseOpen = story.Point("Attic case open", Opening<AtticCase>());
        var hatchOpen = story.Point("Attic hatch open", Sliding<AtticHatchTag>());
        // Names IceFireplace, the same type that the melting errand passes as burnType. Change the
        // two together, or the errand and its lasting result would concern different things.
        var melted = story.Point("Ice melted", Opening<IceFireplace>());
        // Finds the octopus by OctopusCenterTag, whereas the errand's hint and the later trip home
        // use RescuedOctopusTag. Both tags have to stay on the same animal.
        var freed = story.Point(
            "Octopus freed",
            new ScenePointUpdateOctopusFreeze { _octopusTag = typeof(OctopusCenterTag) }
        );

        story.Phase(
            "Someone in the ice",
            CatPersona.SweetyOrmily,
            "Oh, my dear, there is somebody IN that ice! That's why his brother was collecting money. The butcher keeps a lighter in the attic. Up the vent, quickly!",
            Paying(
                chapter: 17,
                new Errand(
                    "Open the attic case",
                    new TaskCheckPhysicControllerByTag { _pressButtonTag = typeof(AtticButtonTag) }
                )
                    .Shown(TaskIcons.Climb, "The kitchen's vent leads up to an attic. In case of ice, press red.")
                    .Hint<AtticButtonTag>()
                    .Sets(caseOpen)
                    .Sets(hatchOpen)
                    .Cheers("A lighter! And that hatch is the quick way down."),
                new Errand("Melt the ice", new TaskBurnFireplace { burnType = typeof(IceFireplace) })
                    .Shown(TaskIcons.Fire, "Somebody in the cold room has been waiting for a light.")
                    .Hint<ThawHintTag>()
                    .Sets(melted, atOnce: false),
                new Errand("Pull him free", new TaskUnfreezeOctopus())
                    .Shown(TaskIcons.Scratch, "He's stuck fast. Lighter down, claws in, gently, and walk backwards.")
                    .Hint<RescuedOctopusTag>()
                    .Sets(freed, atOnce: false)
                    .Cheers("Pop! All eight arms present and correct.")
            )
        );
    }

    /// <summary>
    /// Adds chapter 18, which takes for granted that the octopus is already out of the ice. The
    /// boards come first because his home lies behind them, and the brother's missing arms lie in
    /// there too.
    /// </summary>
    private static void TakeHimHome(Story story)
    {
        // Shares OctopusDoorTag with the breaking errand, so what the player smashes is also what
        // this point hides.
        var doorDown = story.Point("Octopus door down", Hiding<OctopusDoorTag>());
        // Moves whatever carries RescuedOctopusTag, the tag that the carrying errand watches for
        // in the OctopusHome zone. The half second lets the "Octopus freed" point do its work
        // before he is moved.
        var atHome = story.Point(
            "Octopus at home",
            // After he has been freed from his ice.
            new ScenePointPhysicsTeleporter { _teleporterTags = [typeof(RescuedOctopusTag)], realizeDelay = 0.5f }
        );
        // Works from the socket's side, by OctopusSocketTag, while the errand counts the loose
        // arms by OctopusKeyTag. That is why the errand hints at both.
        var mended = story.Point(
            "Octopus mended",
            new ScenePointUpdateRigidbodyAttacher { _attacherTags = [typeof(OctopusSocketTag)] }
        );

        // The mending errand wants three arms, matching the three that its card calls missing, so
        // the count, the card and the arms laid out must change together. Its count is set to
        // start again on a reload: after two arms and a reload, the player is back at none of
        // three.
        story.Phase(
            "Home sweet foam",
            CatPersona.SweetyOrmily,
            "He lives behind those boards, poor lamb. And his little brother has gone quite to pieces with the worry. Do put them right, dear.",
            Paying(
                chapter: 18,
                new Errand("Break the boards", new TaskKillDoor { _doorTag = typeof(OctopusDoorTag) })
                    .Shown(TaskIcons.Door, "He lives behind them. Hook an icicle, walk off with it, and throw.")
                    .Hint<OctopusDoorHintTag>()
                    .Sets(doorDown, atOnce: false),
                new Errand("Carry him home", PuttingDown<RescuedOctopusTag>(AreaZoneType.OctopusHome))
                    .Shown(TaskIcons.Heart, "Behind those boards, somebody misses him.")
                    .Hint<HomecomingHintTag>()
                    .Sets(atHome, atOnce: false),
                new Errand(
                    "Mend his brother",
                    new TaskRigidbodyAttacherByTag
                    {
                        _needToAttachKeysTags = [typeof(OctopusKeyTag)],
                        _resetSubtaskCountOnReload = true,
                    }
                )
                    .Shown(TaskIcons.Puzzle, "Count his arms! The missing three lie about the octopuses' home.")
                    .Times(3)
                    .Hint<OctopusKeyTag>()
                    .Hint<OctopusSocketTag>()
                    .Sets(mended, atOnce: false)
                    .Cheers("He has pulled himself together!")
            )
        );
    }

    /// <summary>
    /// Takes blue fish 24 and 25, which carry on from the 21 to 23 used by AddFrontSideTasks. A
    /// number used twice would ask for the same fish again.
    /// </summary>
    private static void AddBackSideTasks(Story story) =>
        story.Side(
            BlueFish.Search(story, 24),
            BlueFish.Search(story, 25),
            Aside("Find the butcher's attic", Reaching(AreaZoneType.Attic)),
            Aside("Break an heirloom", Breaking<VaseTag>()).Explained("Secret: an old vase!"),
            Aside(
                "Freeze a steak",
                new TaskFoodThermoByTag { _foodType = FoodType.Meat, _freezeState = FreezeState.Freezing }
            )
        );
}
