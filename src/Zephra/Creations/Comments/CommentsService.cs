using Zephra.Net;

namespace Zephra.Creations;

public sealed class CommentsService : ServiceBase;
