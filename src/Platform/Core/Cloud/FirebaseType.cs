namespace Pexmora;

public enum FirebaseType { Mock = 0, Implemented = 1 }
