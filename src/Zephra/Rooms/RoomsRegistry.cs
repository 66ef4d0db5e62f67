using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>Adds the services for rooms to the registry of services.</summary>
public static class RoomsRegistry
{
    extension(Services)
    {
        public static MatchMakerService MatchMakerService => Shared<MatchMakerService>.Instance;

        public static PetsService PetsService => Shared<PetsService>.Instance;
    }
}
