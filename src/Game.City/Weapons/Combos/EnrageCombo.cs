/// <summary>Everybody can see how angry he is.</summary>
public sealed class EnrageCombo : BaseComboEffect;
