/// <summary>
/// Tells Transformer which shape he has; Robot is the default value.
/// </summary>
public enum TransformerForm { Robot, Car }
