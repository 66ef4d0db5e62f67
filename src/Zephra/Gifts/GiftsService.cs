/*
 * Gives gifts a service type of their own, with just what ServiceBase offers.
 */
using Zephra.Net;

namespace Zephra.Gifts;

public sealed class GiftsService : ServiceBase;
