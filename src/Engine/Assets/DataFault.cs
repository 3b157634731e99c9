namespace RooftopRedline.Engine;

/// <summary>Something is wrong in a file that people write. The message names the file and the line.</summary>
public sealed class DataFault(string message) : Exception(message);
