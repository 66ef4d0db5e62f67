/*
 * Reports that Window.Open could not create even a processor-drawn window.
 */
namespace Engine.Desktop;

internal sealed class WindowException(string message) : Exception(message);
