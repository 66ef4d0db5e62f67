using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Adds the services for creations to the registry of services.</summary>
public static class CreationsRegistry
{
    extension(Services)
    {
        /// <summary>Null until the start of the program has registered it.</summary>
        public static UgcService? UgcService => Services.Get<UgcService>();

        public static CommentsService CommentsService => Shared<CommentsService>.Instance;
    }
}
