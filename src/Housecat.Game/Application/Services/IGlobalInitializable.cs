namespace Housecat.Game.Application.Services;

/// <summary>A global service that sets itself up once, when all the services exist.</summary>
public interface IGlobalInitializable
{
    void OnInitialize();
}
