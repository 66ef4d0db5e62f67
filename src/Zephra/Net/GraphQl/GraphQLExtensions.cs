/*
 * Carries one optional code, which stays null until something sets it.
 */
namespace Zephra.Net;

public sealed class GraphQLExtensions
{
    public string? Code { get; set; }
}
