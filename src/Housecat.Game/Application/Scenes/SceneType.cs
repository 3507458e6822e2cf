namespace Housecat.Game.Application.Scenes;

public enum SceneType
{
    None = 0,
    SplashScene = 1,
    SecretRoomScene = 2,
    TutorialScene = 3,
    GrannyHouseScene = 4,
    GrannyGarageScene = 6,
    OutsideScene = 7,
    ButcherShopScene = 8,
    WardrobeScene = 10,

    /// <summary>Whichever scene is active: loading it is a reload.</summary>
    VoidScene = 9,
    MainGrannyScene = 5,
    Art_Butchery = 100,
    MainMenu = 101,
}
