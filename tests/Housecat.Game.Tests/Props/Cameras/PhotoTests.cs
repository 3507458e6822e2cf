/*
 * Takes photos with an instant camera and a selfie camera held in the cat's paw, and checks the
 * photo tasks that go with them. The first test follows the card: a shot leaves a card in the
 * camera, which blocks further shots until the cat pulls it out. The camera's own event counts the
 * shots, so a refused squeeze can be told from a photo without the wanted subject.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Cameras;
using Housecat.Game.Quests.Tasks.Photos;

namespace Housecat.Game.Tests.Props;

public sealed class PhotoTests
{
    [Fact]
    public void A_photo_ends_its_task_and_no_other_is_taken_until_its_card_is_pulled_out()
    {
        var task = new TaskMakePhotoByTag { _needToShootTags = [typeof(PhotoTag)] };
        using var game = PaintGames.With(
            task,
            scene =>
            {
                scene.Put(PhotoCameras.InstantCamera(), 0, 0, 1);
                // The tagged block is the subject, straight ahead at z = 4, so the first shots,
                // aimed along X, miss it.
                CatGame.Block(scene, new(0, 0, 4), Vector3.One).Add<PhotoTag>();
            }
        );
        var (camera, shots) = (game.Scene.Require<InstantCamera>(), 0);
        camera.OnPhotoTaken += _ => shots++;

        game.Take(camera.SceneObject)
            .LookAt(new Vector3(4, 0.4f, 0))
            .Squeeze(0.3f)
            .Wait(1.5f)
            .Squeeze(0.3f)
            .Drop()
            .Wait(2);
        // Two squeezes but one shot: the second met the card still in the camera. The task stays
        // open, as the block was not in the picture.
        Assert.Equal((1, false), (shots, task.IsCompleted));

        game.Player.Interact(camera).Wait(0.6f);
        Assert.NotNull(game.Held?.Get<Photocard>()?._renderer.SharedMaterial.Texture);
        // Once the card is pulled out, the camera's card marker must be back at the start of its
        // path, ready for the next photo.
        Assert.Equal(
            0,
            Vector3.Distance(camera._photoCardLerp._from.Position, camera._photoCardSurfaceMarker.Transform.Position),
            0.001f
        );

        game.Player.Turn(90).Drop();
        game.Take(camera.SceneObject).LookAt(new Vector3(0, 0.4f, 4)).Squeeze(0.3f);
        Assert.Equal((2, true), (shots, task.IsCompleted));
    }

    [Fact]
    public void A_camera_that_faces_the_cat_takes_selfies_even_at_the_shortest_click()
    {
        var task = new TaskSelfie { SubTaskCount = 1 };
        using var game = PaintGames.With(task, scene => scene.Put(PhotoCameras.SelfieCamera(), 0, 0, 1));

        // A press of 0.016 s lasts about one frame at 60 frames a second; the selfie must come
        // although the button is already up.
        game.Take(game.Thing("Instant camera")).Squeeze(0.016f).Wait(0.3f);

        Assert.True(task.IsCompleted);
    }
}
