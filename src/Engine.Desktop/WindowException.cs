namespace Engine.Desktop;

public sealed class WindowException(string message) : Exception(message);
