/*
 * Sorts things by the socket they fit; Default matches only Default.
 */
namespace Housecat.Game.Props.Sockets;

public enum SocketCategory
{
    Default = 0,
    Earring = 1,
    Glasses = 2,
    Hat = 3,
    Helmet = 4,
}
