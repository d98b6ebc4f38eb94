namespace Engine;

public enum Weight { SemiBold, Bold, ExtraBold, ExtraBoldItalic }
